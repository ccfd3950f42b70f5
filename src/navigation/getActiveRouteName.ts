type RouteState = {
  index?: number;
  routes?: readonly { name: string; state?: RouteState }[];
};

/** The name of the innermost open screen; empty if there is none. */
export const getActiveRouteName = (state: RouteState | undefined): string => {
  const routes = state?.routes ?? [];
  const route = routes[state?.index ?? routes.length - 1];
  if (!route) {
    return '';
  }
  return route.state?.routes ? getActiveRouteName(route.state) : route.name;
};
