import { useInsertionEffect, useRef, useState } from 'react';

/**
 * Screens write their callbacks, small lists, styles and patterns anew at each draw. A widget that is drawn through
 *
 *   const Drawn = memo(Widget, sameValues);
 *   export const Shared = (props: Props) => <Drawn {...useSteadyCallbacks(props)} />;
 *
 * is drawn again only when a value changes, yet always calls the latest callbacks: in a form of two hundred fields a
 * keystroke draws one.
 */

type Values = Readonly<Record<string, unknown>>;
type Callbacks = Record<string, (...given: unknown[]) => unknown>;

const isPlain = (value: unknown): value is object =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, Array.prototype].includes(Object.getPrototypeOf(value));

function sameValue(one: unknown, other: unknown): boolean {
  if (isPlain(one) && isPlain(other)) {
    return sameEntries(one, other, Object.is);
  }
  const written = one instanceof Date || one instanceof RegExp;
  return Object.is(one, other) || (written && String(one) === String(other));
}

function sameEntries(one: object, other: object, same: typeof Object.is): boolean {
  const names = Object.keys(one);
  return (
    one === other ||
    (names.length === Object.keys(other).length &&
      names.every((name) => name in other && same((one as Values)[name], (other as Values)[name])))
  );
}

/** The same values: one by one, or by what a small list, a style, a date or a pattern holds. */
export const sameValues = (one: object, other: object): boolean =>
  sameEntries(one, other, sameValue);

/** The same properties, with callbacks that stay the same and call the latest ones. */
export function useSteadyCallbacks<Props extends object>(props: Props): Props {
  const latest = useRef(props);
  useInsertionEffect(() => {
    latest.current = props;
  });
  const [steady] = useState<Callbacks>({});
  const given = { ...props } as Record<string, unknown>;
  for (const name of Object.keys(given)) {
    if (typeof given[name] === 'function') {
      steady[name] ??= (...values) => (latest.current as Callbacks)[name]?.(...values);
      given[name] = steady[name];
    }
  }
  return given as Props;
}
