/** In decimal degrees. */
interface Spot {
  latitude: number;
  longitude: number;
}

/** A place that can be chosen on a map. */
export interface Pin extends Spot {
  /** Its number among those that its screen knows. */
  place: number;
  title: string;
}

/** A part of the map by its corners: south-west, north-east. */
export type Region = [southWest: [number, number], northEast: [number, number]];

/** The country as a drawing, for where there are no streets to show. */
interface Outline {
  viewBox: string;
  locations: readonly { path: string }[];
}

export interface PlacesOnMap {
  /** Lies behind the pins unless the build has a map's tiles. */
  outline: Outline | undefined;
  /** The whole address of a map's tiles, with {z}, {x} and {y}, and whom its makers want named. */
  streets: { tiles: string; credit: string };
  pins: readonly Pin[];
  /** Where the phone is, once that is known. */
  position: Spot | undefined;
  /** What is in sight; each new one moves the map. */
  region: Region;
}

/** Where something is drawn. */
export type Box = Pick<DOMRect, 'left' | 'top' | 'right' | 'bottom'>;

const meet = (one: Box, other: Box): boolean =>
  one.left < other.right &&
  other.left < one.right &&
  one.top < other.bottom &&
  other.top < one.bottom;

/** The drawing of a pin, and how large its name is. */
export interface Named {
  pin: Box;
  width: number;
  height: number;
}

/** Below the pin, at its right, at its left, above it. */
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

/** Where there is room for each name: whole in the frame, clear of all that is drawn and of the names before it. */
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
