import { deployment } from '@/settings/deployment';

interface Route {
  name: string;
  params?: object;
}

function value(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function routeIn(address: string): Route | undefined {
  const fields = new URLSearchParams(address);
  const name = fields.get('route');
  if (!deployment.sandbox || name === null) {
    return undefined;
  }
  fields.delete('route');
  return { name, params: Object.fromEntries([...fields].map(([key, text]) => [key, value(text)])) };
}

let used = false;

/**
 * `?route=SignUpScreen` in the address opens that screen once, when the app starts. The other fields of the address
 * become its parameters.
 */
export function askedRoute(): Route | undefined {
  const route = used ? undefined : routeIn(location.search);
  used ||= route !== undefined;
  return route;
}

/**
 * `#route=ForgotPassword` at the end of the address opens that screen above the others, while the app runs. This screen
 * can't open at the start, because it needs a login that has begun. The result is a function that stops listening.
 */
export function whenRouteAsked(open: (route: Route) => void): () => void {
  const look = (): void => {
    const route = routeIn(location.hash.slice(1));
    if (route) {
      open(route);
    }
  };
  addEventListener('hashchange', look);
  return () => removeEventListener('hashchange', look);
}
