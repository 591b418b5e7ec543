import { useInsertionEffect, useRef, useState } from 'react';

/**
 * Screens create their callbacks, small lists, styles and patterns again each time they are drawn. A component that is
 * exported like this is drawn again only if a value has changed, but always calls the latest callbacks:
 *
 *   const Drawn = memo(Widget, sameValues);
 *   export const Shared = (props: Props) => <Drawn {...useSteadyCallbacks(props)} />;
 *
 * In a form of two hundred fields, a keystroke then draws only one field.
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

/**
 * Whether two sets of properties are the same. Small lists, styles, dates and patterns are compared by their content.
 */
export const sameValues = (one: object, other: object): boolean =>
  sameEntries(one, other, sameValue);

/**
 * Gives back the properties, but with callbacks that never change. Each of them calls the latest callback of its name.
 */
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
