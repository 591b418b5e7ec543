/** A position in decimal degrees. */
interface Spot {
  latitude: number;
  longitude: number;
}

/** A place that can be chosen on a map. */
export interface Pin extends Spot {
  /** The place of this pin in the list of its screen. */
  place: number;
  title: string;
}

/** A part of the map, given by its south-west and its north-east corner. */
export type Region = [southWest: [number, number], northEast: [number, number]];

/** A drawing of the country. The map shows it if it has no streets. */
interface Outline {
  viewBox: string;
  locations: readonly { path: string }[];
}

export interface PlacesOnMap {
  /** The drawing behind the pins. It is undefined if the build has the address of a street map. */
  outline?: Outline;
  /**
   * `tiles` is the whole address of the map's tiles, with {z}, {x} and {y}, and `credit` names the makers of the map.
   */
  streets: { tiles: string; credit: string };
  pins: readonly Pin[];
  /** The phone's position, as soon as it is known. */
  position: Spot | undefined;
  /** The part of the map that is visible. A new region moves the map. */
  region: Region;
}

/** The place and the size of something on the screen. */
export type Box = Pick<DOMRect, 'left' | 'top' | 'right' | 'bottom'>;

const meet = (one: Box, other: Box): boolean =>
  one.left < other.right &&
  other.left < one.right &&
  one.top < other.bottom &&
  other.top < one.bottom;

/** A pin on the screen, and the size of its name. */
export interface Named {
  pin: Box;
  width: number;
  height: number;
}

/** The four possible places of a name: below the pin, to its right, to its left and above it. */
function spotsOf({ pin, width, height }: Named): Box[] {
  const middle = (pin.left + pin.right - width) / 2;
  const beside = (pin.top + pin.bottom - height) / 2;
  return [
    [middle, pin.bottom],
    [pin.right, beside],
    [pin.left - width, beside],
    [middle, pin.top - height],
  ].map(([left = 0, top = 0]) => ({ left, top, right: left + width, bottom: top + height }));
}

/**
 * Finds a place for each name. A name must be completely inside the frame, and must not cover anything that is drawn or
 * any name before it. If there is no such place, the result is undefined.
 */
export function placeNames(
  names: readonly Named[],
  drawn: readonly Box[],
  frame: Box,
): (Box | undefined)[] {
  const taken = [...drawn];
  return names.map((name) => {
    const room = spotsOf(name).find(
      (spot) =>
        spot.left >= frame.left &&
        spot.top >= frame.top &&
        spot.right <= frame.right &&
        spot.bottom <= frame.bottom &&
        !taken.some((other) => meet(spot, other)),
    );
    if (room) {
      taken.push(room);
    }
    return room;
  });
}
