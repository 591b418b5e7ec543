interface Route {
  name: string;
  params?: object;
}

/** Only the sandbox's browser build opens a screen by its address. */
export const askedRoute = (): Route | undefined => undefined;
export const whenRouteAsked = (_open: (route: Route) => void) => (): void => undefined;
