/** What a route without known params may be given. */
export type AnyParams = Record<string, unknown>;

/** For a route that takes none. */
export type NoParams = Record<string, never>;

/** Route name → its params. Every feature adds its own routes in its `routes.ts`. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

export type RouteName = keyof RouteParams & string;

/** The props of a screen: a route without params gets an empty record. */
export type ScreenProps<Name extends RouteName> = {
  route: { key: string; name: string; params: RouteParams[Name] };
};
