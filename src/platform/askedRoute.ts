interface Route {
  name: string;
  params?: object;
}

/** Only the sandbox's build for browsers can open a screen by an address. */
export const askedRoute = (): Route | undefined => undefined;
export const whenRouteAsked = (_open: (route: Route) => void) => (): void => undefined;
