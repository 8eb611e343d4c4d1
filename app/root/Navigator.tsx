import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AllScreensContext } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { ScreenFrame } from '@/common/page/ScreenFrame';

import { findTab, getNextStack, type Move, type StackState } from '../navigation/router';

import { createStack } from './createStack';
import { launch } from './launch';
import { screens } from './screens';

const Stack = createStack();
const navigationRef = createNavigationContainerRef();

/** Applies a `Move`, one of the app's own navigation actions. */
export function applyMove(move: Move) {
  if (navigationRef.isReady()) {
    navigationRef.dispatch({ type: 'APP_MOVE', payload: move, target: navigationRef.getRootState()?.key });
  } else if (launch.mountNavigator && 'name' in move) {
    // Only the launch page is mounted. This move opens another page, so mount the navigator.
    launch.pendingMoves.push(move);
    launch.mountNavigator();
  }
}

/**
 * Builds the navigator's initial stack from the pages that the launch page has opened. The launch page itself may still
 * be on this stack.
 */
function createInitialState() {
  const moves = launch.pendingMoves.splice(0);
  if (!moves.length) return undefined;
  return moves.reduce(getNextStack, { index: 0, routes: [{ key: 'launch', name: 'Welcome', params: {} }] });
}
const applyPendingMoves = () => launch.pendingMoves.splice(0).forEach(applyMove);

/** Whether there is a route with this name, or a tab with this name on the stack. */
export const isKnownRoute = (name: string) =>
  name in screens ||
  (navigationRef.isReady() && Boolean(findTab((navigationRef.getRootState() as StackState).routes, name)));

type Action = { type: string; payload?: object };
type OriginalRouter = { getStateForAction: (state: never, action: never, options: never) => unknown };

/** The stack's own router, extended with the app's moves. */
const extendRouter = (stackRouter: OriginalRouter) => ({
  getStateForAction(state: StackState, action: Action, options: object) {
    if (action.type === 'APP_MOVE') return { ...state, ...getNextStack(state, action.payload as Move) };
    return stackRouter.getStateForAction(state as never, action as never, options as never);
  },
});

export function Navigator() {
  const [initialState] = useState(createInitialState);
  return (
    <AllScreensContext value={screens}>
      <NavigationContainer
        ref={navigationRef}
        initialState={initialState}
        documentTitle={{ enabled: false }}
        onReady={applyPendingMoves}
        onStateChange={store.retryFailedRequests}
      >
        <Stack.Navigator
          initialRouteName="Welcome"
          UNSTABLE_router={extendRouter as never}
          screenOptions={{
            headerShown: false,
            // Otherwise, on iOS 26 and later, a swipe anywhere on the page goes back, so signing or dragging a map
            // would close the page.
            fullScreenGestureEnabled: false,
            contentStyle: styles.page,
          }}
          screenLayout={({ route, children }) => (
            <ScreenFrame isOutermost title={screens[route.name]?.title}>
              {children}
            </ScreenFrame>
          )}
        >
          {Object.entries(screens).map(([name, screen]) => (
            <Stack.Screen key={name} name={name} component={screen as never} initialParams={{}} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </AllScreensContext>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill1 } });
