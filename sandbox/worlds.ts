/**
 * Everything that the sandbox remembers belongs to a world, and every browser or phone lives in one of its own.
 * So tests that run side by side can't disturb each other: what one enrols, another never finds.
 *
 * A world answers to several names: the app's device id, and the cookie that the sandbox gives to a browser.
 * A test that shares its page's cookies (`page.request`) is in the right world without naming it, even before
 * the app has started. Anyone else names a device id in the field `device`.
 */
export interface World {
  readonly names: Set<string>;
  readonly kept: Map<object, unknown>;
  /** When its app last sent a request. */
  seen: number;
  /** Whether the servers say the same in other words there: see otherwise.ts. */
  speaksOtherwise: boolean;
}

const worlds = new Map<string, World>();

/** The world that one of the names leads to, else a new one. From now on all of them lead there. */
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

/** Those with an app in them, the last one heard of first. */
export const livelyWorlds = (): World[] =>
  [...new Set(worlds.values())]
    .filter(({ seen }) => seen > 0)
    .sort((one, other) => other.seen - one.seen);

/** As after a start of the sandbox, for this world alone. */
export const startAfresh = (world: World): void => world.kept.clear();

/**
 * Declares something that each world has of its own and that changes while the sandbox runs:
 * `const families = remembered(() => [...])`, then `families(world).push(...)`.
 */
export const remembered =
  <T>(seed: (world: World) => T) =>
  (world: World): T => {
    if (!world.kept.has(seed)) {
      world.kept.set(seed, seed(world));
    }
    return world.kept.get(seed) as T;
  };
