import { NavigationContext } from '@react-navigation/native';
import { type ComponentType, type ContextType, createElement, lazy, useContext } from 'react';

import { hotUpdate } from '@/app/host';

import { messageBox } from './moves';
import type { About } from './router';
import type { RouteName, RouteParams, ScreenProps } from './routes';

// Each screen knows its own params; the table only has to hold them all.
type AnyScreen = ComponentType<ScreenProps<never>>;
export type Screen = AnyScreen & {
  /** Drawn as a header by the navigator, for screens without one of their own. */
  title?: string;
  about?: About;
};

/** Each param by its name, and what lies in it: "data", "data.id". */
type PathIn<Params, Depth extends 0[] = []> = Depth['length'] extends 3
  ? never
  : Params extends object
    ? {
        [Key in keyof Params & string]-?: Key | `${Key}.${PathIn<NonNullable<Params[Key]>, [...Depth, 0]>}`;
      }[keyof Params & string]
    : never;
type Paths<Name> = readonly PathIn<RouteParams[Name & RouteName]>[];

/** Route name → screen. Every feature's `routes.ts` gives its part to the root, which has to have them all. */
export type ScreenTable = Record<RouteName, Screen>;

const failed = new Set<() => void>();

/** Lets screens whose code did not arrive ask for it again. */
export function retryScreens() {
  failed.forEach((renew) => renew());
  failed.clear();
}

/** A form that lies below would be lost. */
const askToRenew = (renew: () => void) =>
  messageBox({
    title: '温馨提示',
    text: '重新打开应用后才能显示此页面，其他页面中未提交的内容将丢失',
    okText: '重新打开',
    cancelText: '取消',
    okFn: renew,
  });

/**
 * A screen whose code is fetched when its route is opened for the first time. A page about one thing names the params that
 * tell which, as `['id']` or `['data.id']`: when it is led to another one, it begins anew.
 */
export function lazyScreen<Name extends string>(
  load: () => Promise<Record<Name, unknown>>,
  name: Name,
  title?: string | Paths<Name>,
  about?: Paths<Name>,
): Screen {
  let navigation: ContextType<typeof NavigationContext>;
  // Tabs have a state of their own; what lies below is known to the stack around them.
  const isAbove = () => Boolean((navigation?.getParent() ?? navigation)?.getState().index);
  function renewHere(renew: () => void) {
    // Who has gone back meanwhile may be typing on another page.
    if (navigation?.isFocused() === false) return;
    if (isAbove()) askToRenew(renew);
    else renew();
  }
  const fetchScreen = (isRetry: boolean) =>
    lazy(async () => {
      try {
        return { default: (await load())[name] as AnyScreen };
      } catch (error) {
        // A rejected import would stay rejected for the whole run.
        failed.add(() => (current = fetchScreen(true)));
        if (isRetry) void hotUpdate.renewPage(renewHere);
        throw error;
      }
    });
  let current = fetchScreen(false);
  function LazyScreen(props: ScreenProps<never>) {
    navigation = useContext(NavigationContext);
    return createElement(current, props);
  }
  return Object.assign(LazyScreen, typeof title === 'string' ? { title, about } : { about: title });
}
