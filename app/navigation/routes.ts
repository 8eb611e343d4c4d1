export type AnyParams = Record<string, unknown>;

export type NoParams = Record<string, never>;

/** Route name → params. Each feature adds its own routes in its `routes.ts`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type RouteName = keyof RouteParams & string;

/** The props of a page. Without params, `params` is an empty object. */
export type ScreenProps<Name extends RouteName> = {
  route: { key: string; name: string; params: RouteParams[Name] };
};
