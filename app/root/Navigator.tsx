import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { AllScreens } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { ScreenFrame } from '@/common/page/ScreenFrame';

import { findTab, type Move, nextStack, type StackState } from '../navigation/router';

import { createStack } from './createStack';
import { screens } from './screens';

const Stack = createStack();
const container = createNavigationContainerRef();

/** Applies one of the app's moves; without a navigator there is nothing to move. */
export function move(step: Move) {
  if (!container.isReady()) return;
  container.dispatch({ type: 'APP_MOVE', payload: step, target: container.getRootState()?.key });
}

/** Whether there is such a route, or such a tab on the stack. */
export const isKnown = (name: string) =>
  name in screens || (container.isReady() && Boolean(findTab((container.getRootState() as StackState).routes, name)));

type Action = { type: string; payload?: object };
type OriginalRouter = { getStateForAction: (state: never, action: never, options: never) => unknown };

/** The stack's own router, with the app's moves before it. */
const appRouter = (original: OriginalRouter) => ({
  getStateForAction(state: StackState, action: Action, options: object) {
    if (action.type === 'APP_MOVE') return { ...state, ...nextStack(state, action.payload as Move) };
    return original.getStateForAction(state as never, action as never, options as never);
  },
});

export const Navigator = () => (
  <AllScreens value={screens}>
    <NavigationContainer ref={container} documentTitle={{ enabled: false }} onStateChange={store.askAgain}>
      <Stack.Navigator
        initialRouteName="Welcome"
        UNSTABLE_router={appRouter as never}
        screenOptions={{
          headerShown: false,
          freezeOnBlur: true,
          // Since iOS 26 a swipe from anywhere would lead back: a signature, or a map drawn aside, took the page away.
          fullScreenGestureEnabled: false,
          contentStyle: styles.page,
        }}
        screenLayout={({ route, children }) => <ScreenFrame title={screens[route.name]?.title}>{children}</ScreenFrame>}
      >
        {Object.entries(screens).map(([name, screen]) => (
          <Stack.Screen key={name} name={name} component={screen as never} initialParams={{}} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  </AllScreens>
);

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill1 } });
