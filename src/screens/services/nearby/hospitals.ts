import type { Pin, Region } from '@/dom/places';
import type { Position } from '@/platform/position';
import type { Hospital } from '@/services/replies/placeReplies';

/** The middle of the map while the phone's position is unknown. */
const somewhere: Position = { latitude: 28, longitude: 77 };

/** The largest and the smallest distance from the middle of the map to its edge, in degrees. */
const FURTHEST = 5;
const NEAREST = 0.02;

/** The map shows this many hospitals at first. If it showed all thirty, their pins would cover each other. */
const CHOICE = 5;

const degrees = (written: Hospital['hospLatitude'], most: number): number | undefined => {
  const value = Number.parseFloat(String(written));
  // The servers have a 0 where the position of a hospital isn't known.
  return value !== 0 && Math.abs(value) <= most ? value : undefined;
};

/** The pins of the map. A hospital without valid coordinates gets none. */
export const pinsOf = (hospitals: readonly Hospital[]): Pin[] =>
  hospitals.flatMap(({ hospName, hospLatitude, hospLongitude }, place) => {
    const latitude = degrees(hospLatitude, 90);
    const longitude = degrees(hospLongitude, 180);
    return latitude === undefined || longitude === undefined
      ? []
      : [{ place, title: String(hospName || 'NA'), latitude, longitude }];
  });

/** What the map shows at first: the phone in the middle, and the hospitals nearest to it. */
export function regionAround(position: Position | undefined, pins: readonly Pin[]): Region {
  const { latitude, longitude } = position ?? somewhere;
  const reach =
    pins
      .map((pin) =>
        Math.max(Math.abs(pin.latitude - latitude), Math.abs(pin.longitude - longitude)),
      )
      .filter((distance) => distance < FURTHEST)
      .sort((one, other) => one - other)
      .slice(0, CHOICE)
      .at(-1) ?? FURTHEST;
  const edge = Math.max(reach, NEAREST);
  return [
    [latitude - edge, longitude - edge],
    [latitude + edge, longitude + edge],
  ];
}
