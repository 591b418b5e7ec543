/** Choices that follow from one another in `order`, with another one at a level and none below it. */
export function withChoice<Choices, Level extends keyof Choices>(
  order: readonly (keyof Choices)[],
  chosen: Choices,
  level: Level,
  choice: Choices[Level],
): Choices {
  const kept = order.slice(0, order.indexOf(level)).map((above) => [above, chosen[above]]);
  return { ...Object.fromEntries(kept), [level]: choice };
}
