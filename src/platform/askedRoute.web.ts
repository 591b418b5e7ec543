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

/** `?route=SignUpScreen` opens that screen once, with the other fields of the address as its parameters. */
export function askedRoute(): Route | undefined {
  const route = used ? undefined : routeIn(location.search);
  used ||= route !== undefined;
  return route;
}

/**
 * `#route=ForgotPassword`, typed behind the address while the app runs, opens that screen above the others: it needs the
 * login that was begun there. Gives what stops listening.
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
