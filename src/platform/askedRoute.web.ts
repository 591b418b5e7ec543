import { deployment } from '../settings/deployment';

function value(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

let used = false;

/** `?route=SignUpScreen` opens that screen once, with the other fields of the address as its parameters. */
export function askedRoute(): { name: string; params?: object } | undefined {
  const fields = new URLSearchParams(location.search);
  const name = fields.get('route');
  if (!deployment.sandbox || used || name === null) {
    return undefined;
  }
  used = true;
  fields.delete('route');
  return { name, params: Object.fromEntries([...fields].map(([key, text]) => [key, value(text)])) };
}
