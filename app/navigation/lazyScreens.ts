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

import { messageBox } from './moves';
import type { About } from './router';
import type { RouteName, RouteParams, ScreenProps } from './routes';

// Each screen knows its own params; the table only has to hold them all.
type AnyScreen = ComponentType<ScreenProps<never>>;
type AnyLine = { title?: string; about?: About };
export type Screen = AnyScreen & AnyLine;

/** Each param by its name, and what lies in it: "data", "data.id". */
type PathIn<Params, Depth extends 0[] = []> = Depth['length'] extends 3
  ? never
  : Params extends object
    ? {
        [Key in keyof Params & string]-?: Key | `${Key}.${PathIn<NonNullable<Params[Key]>, [...Depth, 0]>}`;
      }[keyof Params & string]
    : never;

type Line<Name extends RouteName> = {
  /** Drawn as a header by the navigator, for screens without one of their own. */
  title?: string;
  /**
   * The params that tell which thing the page is about, as `['id']` or `['data.id']`: when it is led to another one, it
   * begins anew.
   */
  about?: readonly PathIn<RouteParams[Name]>[];
};
type ParamsOf<Component> =
  Component extends ComponentType<infer Props> ? (Props extends { route: infer Route } ? Route : unknown) : never;

/** A line for each screen, or the reason why it cannot have one. */
type Lines<Screens> = {
  [Name in keyof Screens]: Name extends RouteName
    ? ScreenProps<Name>['route'] extends ParamsOf<Screens[Name]>
      ? Line<Name>
      : `${Name} takes other params than its route has in RouteParams`
    : 'RouteParams has no route with the name of this screen';
};

/** Route name → screen. Every feature's `routes.ts` gives its part to the root, which has to have them all. */
export type ScreenTable = Record<RouteName, Screen>;

/** What the frame around a screen shows while its code is on its way. */
export const CodeWait = createContext<ReactNode>(null);

/** Milliseconds in which code that is on the phone arrives: nothing has to flash up before. */
const glance = 100;

type Arrival = { Screen?: AnyScreen; isLate?: boolean; error?: unknown };

/** A form that lies below would be lost. */
const askToRenew = (renew: () => void) =>
  messageBox({
    title: '温馨提示',
    text: '重新打开应用后才能显示此页面，其他页面中未提交的内容将丢失',
    okText: '重新打开',
    cancelText: '取消',
    okFn: renew,
  });

/** A screen whose code is fetched when its route is opened for the first time. */
function lazyScreen(load: () => Promise<unknown>, name: string, { title, about }: AnyLine): Screen {
  let navigation: ContextType<typeof NavigationContext>;
  // Tabs have a state of their own; what lies below is known to the stack around them.
  const isAbove = () => Boolean((navigation?.getParent() ?? navigation)?.getState().index);
  function renewHere(renew: () => void) {
    // Who has gone back meanwhile may be typing on another page.
    if (navigation?.isFocused() === false) return;
    if (isAbove()) askToRenew(renew);
    else renew();
  }
  let Fetched: AnyScreen | undefined;
  /** The page that has asked for it in vain. When it does so again, an update may have taken the code away. */
  let failed: string | undefined;
  async function fetchScreen(page: string): Promise<Arrival> {
    try {
      Fetched = ((await load()) as Record<string, AnyScreen>)[name];
      return { Screen: Fetched };
    } catch (error) {
      if (failed === page) void hotUpdate.renewPage(renewHere);
      failed = page;
      return { error };
    }
  }
  function LazyScreen(props: ScreenProps<never>) {
    navigation = useContext(NavigationContext);
    const wait = useContext(CodeWait);
    const [{ Screen, isLate, error }, setArrival] = useState<Arrival>({ Screen: Fetched });
    const { key } = props.route;
    useEffect(() => {
      if (Screen) return;
      const timer = setTimeout(setArrival, glance, { isLate: true });
      void fetchScreen(key).then((arrival) => {
        clearTimeout(timer);
        setArrival(arrival);
      });
    }, [Screen, key]);
    if (error) throw error;
    return Screen ? createElement(Screen, props) : isLate && wait;
  }
  return Object.assign(LazyScreen, { title, about });
}

/**
 * The screens of a feature. Their code comes together, with the parts that they share, when the first of them is opened.
 * Each line has the name of its route, under which `screens.ts` exports the screen.
 */
export function lazyScreens<Screens>(load: () => Promise<Screens>, lines: Lines<Screens>) {
  const entries = Object.entries(lines as Record<string, AnyLine>);
  return Object.fromEntries(entries.map(([name, line]) => [name, lazyScreen(load, name, line)])) as Record<
    keyof Screens,
    Screen
  >;
}
