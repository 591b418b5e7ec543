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
