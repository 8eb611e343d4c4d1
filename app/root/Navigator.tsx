import { createNavigationContainerRef, NavigationContainer, useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, Suspense } from 'react';
import { Freeze } from 'react-freeze';
import { Platform, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Loading, QVHeader } from '@/common';

import { findTab, type Move, nextStack, type StackState } from '../navigation/router';

import { screens } from './screens';

const Stack = createNativeStackNavigator();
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

/** Covered screens stay as they are and do not draw; on phones the native stack sees to that. */
function ScreenFrame({ name, children }: { name: string; children: ReactNode }) {
  const covered = !useIsFocused() && Platform.OS === 'web';
  const title = screens[name]?.title;
  return (
    <Freeze freeze={covered}>
      <View style={styles.page}>
        {title !== undefined && <QVHeader title={title} />}
        <Suspense fallback={<Loading />}>{children}</Suspense>
      </View>
    </Freeze>
  );
}

export const Navigator = () => (
  <NavigationContainer ref={container} documentTitle={{ enabled: false }}>
    <Stack.Navigator
      initialRouteName="Welcome"
      UNSTABLE_router={appRouter as never}
      screenOptions={{ headerShown: false, freezeOnBlur: true, contentStyle: styles.page }}
      screenLayout={({ route, children }) => <ScreenFrame name={route.name}>{children}</ScreenFrame>}
    >
      {Object.entries(screens).map(([name, screen]) => (
        <Stack.Screen key={name} name={name} component={screen as never} initialParams={{}} />
      ))}
    </Stack.Navigator>
  </NavigationContainer>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
