import { NavigationContext } from '@react-navigation/native';
import {
  type ComponentType,
  type ContextType,
  createContext,
  createElement,
  type ReactNode,
  useContext,
  useEffect,
  useState,
} from 'react';

import { hotUpdate } from '@/app/host';

import { showMessageBox } from './moves';
import type { IdParams } from './router';
import type { RouteName, RouteParams, ScreenProps } from './routes';

// Each page has its own type of params; the table only has to accept all of them.
type AnyScreen = ComponentType<ScreenProps<never>>;
type AnyScreenOptions = { title?: string; idParams?: IdParams };
export type Screen = AnyScreen & AnyScreenOptions;

/** The paths to all params and to the fields inside them, such as "data" and "data.id". */
type ParamPath<Params, Depth extends 0[] = []> = Depth['length'] extends 3
  ? never
  : Params extends object
    ? {
        [Key in keyof Params & string]-?: Key | `${Key}.${ParamPath<NonNullable<Params[Key]>, [...Depth, 0]>}`;
      }[keyof Params & string]
    : never;

type ScreenOptions<Name extends RouteName> = {
  /** The title of the header that the navigator shows, for pages without a header of their own. */
  title?: string;
  /**
   * The params that identify the record that the page is about, such as `['id']` or `['data.id']`. If the page is
   * already open, opening it for another record resets it.
   */
  idParams?: readonly ParamPath<RouteParams[Name]>[];
};
type RoutePropOf<Component> =
  Component extends ComponentType<infer Props> ? (Props extends { route: infer Route } ? Route : unknown) : never;

/** The options of each page, or an error message if the page does not match `RouteParams`. */
type OptionsTable<Screens> = {
  [Name in keyof Screens]: Name extends RouteName
    ? ScreenProps<Name>['route'] extends RoutePropOf<Screens[Name]>
      ? ScreenOptions<Name>
      : `${Name} takes other params than its route has in RouteParams`
    : 'RouteParams has no route with the name of this screen';
};

/** Route name → page. Each feature's `routes.ts` adds its part to the root's table, which must contain every route. */
export type ScreenTable = Record<RouteName, Screen>;

/** What a page shows while its code is loading. The frame around the page provides it. */
export const ScreenFallbackContext = createContext<ReactNode>(null);

/**
 * Code that is already on the phone loads within this many milliseconds. A loading indicator that is shown earlier
 * would only flash.
 */
const indicatorDelayMs = 100;

type LoadState = { Screen?: AnyScreen; isSlow?: boolean; error?: unknown };

/** Asks the user before the app reloads, because a form that is open further down the stack would be lost. */
const confirmReload = (reload: () => void) =>
  showMessageBox({
    title: '温馨提示',
    text: '重新打开应用后才能显示此页面，其他页面中未提交的内容将丢失',
    okText: '重新打开',
    cancelText: '取消',
    okFn: reload,
  });

/** A page whose code loads when its route is opened for the first time. */
function lazyScreen(load: () => Promise<unknown>, name: string, { title, idParams }: AnyScreenOptions): Screen {
  let navigation: ContextType<typeof NavigationContext>;
  // A tab navigator has a state of its own. Only the stack around it knows whether there are pages below.
  const hasPagesBelow = () => Boolean((navigation?.getParent() ?? navigation)?.getState().index);
  function reloadIfFocused(reload: () => void) {
    // Don't reload the app after the user has gone back: they may be typing on another page, and the text would be
    // lost.
    if (navigation?.isFocused() === false) return;
    if (hasPagesBelow()) confirmReload(reload);
    else reload();
  }
  let LoadedScreen: AnyScreen | undefined;
  /**
   * The route key of the page that last failed to load this code. If a retry on the same page fails, too, an update may
   * have removed the code from the server.
   */
  let failedPageKey: string | undefined;
  async function fetchScreen(pageKey: string): Promise<LoadState> {
    try {
      LoadedScreen = ((await load()) as Record<string, AnyScreen>)[name];
      return { Screen: LoadedScreen };
    } catch (error) {
      if (failedPageKey === pageKey) void hotUpdate.reloadWebApp(reloadIfFocused);
      failedPageKey = pageKey;
      return { error };
    }
  }
  function LazyScreen(props: ScreenProps<never>) {
    navigation = useContext(NavigationContext);
    const fallback = useContext(ScreenFallbackContext);
    const [{ Screen, isSlow, error }, setLoadState] = useState<LoadState>({ Screen: LoadedScreen });
    const { key } = props.route;
    useEffect(() => {
      if (Screen) return;
      const timer = setTimeout(setLoadState, indicatorDelayMs, { isSlow: true });
      void fetchScreen(key).then((result) => {
        clearTimeout(timer);
        setLoadState(result);
      });
    }, [Screen, key]);
    if (error) throw error;
    return Screen ? createElement(Screen, props) : isSlow && fallback;
  }
  return Object.assign(LazyScreen, { title, idParams });
}

/**
 * Creates the pages of a feature. Their code loads when the first of them is opened. Each key of `options` is a route
 * name, and `screens.ts` exports the page under the same name.
 */
export function lazyScreens<Screens>(load: () => Promise<Screens>, options: OptionsTable<Screens>) {
  const entries = Object.entries(options as Record<string, AnyScreenOptions>);
  return Object.fromEntries(
    entries.map(([name, screenOptions]) => [name, lazyScreen(load, name, screenOptions)]),
  ) as Record<keyof Screens, Screen>;
}
