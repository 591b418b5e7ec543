/**
 * Everything that the sandbox remembers belongs to a world. Each browser and each phone has a world of its own, so that
 * tests can run side by side: a family that one test enrols is never found by another.
 *
 * A world has several names: the device id of the app, and the cookie that the sandbox gives to a browser. If a test
 * sends requests with the cookies of its page (`page.request`), they reach the right world, even before the app has
 * started. Other callers name a device id in the field `device`.
 */
export interface World {
  readonly names: Set<string>;
  readonly kept: Map<object, unknown>;
  /** The time of the last request from the world's app. It is 0 if there was none. */
  seen: number;
  /** Whether answers are rewritten, as otherwise.ts describes. */
  speaksOtherwise: boolean;
}

const worlds = new Map<string, World>();

/** Finds the world that has one of the names, or makes a new one. The names that no world has yet are added to it. */
export function worldOf(...names: readonly string[]): World {
  const known = names.find((name) => worlds.has(name)) ?? '';
  const world = worlds.get(known) ?? {
    names: new Set(),
    kept: new Map(),
    seen: 0,
    speaksOtherwise: false,
  };
  for (const name of names.filter((each) => !worlds.has(each))) {
    worlds.set(name, world);
    world.names.add(name);
  }
  return world;
}

/** The worlds whose app has sent a request, the last used one first. */
export const livelyWorlds = (): World[] =>
  [...new Set(worlds.values())]
    .filter(({ seen }) => seen > 0)
    .sort((one, other) => other.seen - one.seen);

/** Forgets all changes in this world, as a restart of the sandbox would. */
export const startAfresh = (world: World): void => world.kept.clear();

/**
 * Declares a value that can change while the sandbox runs, and that each world has for itself. After `const families =
 * remembered(() => [...])`, call `families(world).push(...)`.
 */
export const remembered =
  <T>(seed: (world: World) => T) =>
  (world: World): T => {
    if (!world.kept.has(seed)) {
      world.kept.set(seed, seed(world));
    }
    return world.kept.get(seed) as T;
  };
