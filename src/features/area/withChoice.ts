/**
 * The choices after a new choice at one level: those above it stay, and those below it are emptied. `order` has the
 * levels from the top down.
 */
export function withChoice<Choices, Level extends keyof Choices>(
  order: readonly (keyof Choices)[],
  chosen: Choices,
  level: Level,
  choice: Choices[Level],
): Choices {
  const kept = order.slice(0, order.indexOf(level)).map((above) => [above, chosen[above]]);
  return { ...Object.fromEntries(kept), [level]: choice };
}
