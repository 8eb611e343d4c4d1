/*
 * Mounts one page in jsdom with the stores, safe area, route context and overlays around it, and
 * records what the page asks of the app. Toasts and navigation requests arrive as `msg` events and
 * are only collected, so no other page opens. The listeners last until the test's cleanups run.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HostLayer } from '@/app/host';
import { msg, type RootEvents } from '@/app/navigation';
import { Overlays } from '@/app/root/Overlays';
import { RootStoreProvider } from '@/app/stores';

import { addCleanup } from './cleanups';

type Screen<Params> = ComponentType<{ route: { key: string; name: string; params: Params } }>;
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
type ParamArgs<Params> = {} extends Params ? [params?: Params] : [params: Params];
/**
 * Strips the prefix: `router: back` gives `back`, while `app:tip` gives `never` and drops out of
 * the union.
 */
type NavigationEventName = {
  [Name in keyof RootEvents]: Name extends `router: ${infer ShortName}` ? ShortName : never;
}[keyof RootEvents];

/**
 * The type rejects a misspelt name but not a missing one, and an event missing here is not
 * recorded.
 */
const navigationEventNames: NavigationEventName[] = [
  'goToNext',
  'closeAndGoTo',
  'pushPage',
  'closeOlderAndOpen',
  'home',
  'closeFlowAndGoTo',
  'back',
  'backToLast',
  'backToTop',
  'replace',
  'reset',
  'setParams',
  'refresh',
  'refreshRoute',
  'refreshRoutes',
];
/**
 * Without initial metrics, the provider renders no children until it has been measured, and jsdom
 * has no layout.
 */
const phoneMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

function subscribe<Name extends keyof RootEvents>(name: Name, onEvent: (payload: RootEvents[Name]) => void) {
  msg.on(name, onEvent as never);
  // `off` needs the same function that `on` got, so both use `onEvent` itself.
  addCleanup(() => msg.off(name, onEvent as never));
}

/**
 * Renders a page with toasts and dialogs, as the root does. `toasts` collects the toasts, and `navigations` the
 * requests to navigate, such as `['goToNext', { routeName: 'X', id: '1' }]`.
 */
export function renderPage<Params extends object>(Screen: Screen<Params>, ...[params]: ParamArgs<NoInfer<Params>>) {
  // Both arrays are filled in place, so a test that destructures them still sees later entries.
  // Subscribing before `render` also catches events from the first render.
  const toasts: string[] = [];
  const navigations: [NavigationEventName, unknown][] = [];
  subscribe('app:tip', ({ text }) => toasts.push(text ?? ''));
  for (const name of navigationEventNames) subscribe(`router: ${name}`, (payload) => navigations.push([name, payload]));

  const route = { key: 'shown', name: Screen.displayName ?? Screen.name, params: (params ?? {}) as Params };
  const view = render(
    <RootStoreProvider>
      <SafeAreaProvider initialMetrics={phoneMetrics}>
        <NavigationRouteContext.Provider value={route}>
          <Screen route={route} />
        </NavigationRouteContext.Provider>
        <Overlays />
        <HostLayer />
      </SafeAreaProvider>
    </RootStoreProvider>,
  );
  return { ...view, toasts, navigations };
}
