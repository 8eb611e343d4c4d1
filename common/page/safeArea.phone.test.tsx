/*
 * Renders a one-page stack with and then without `LightContentStatusBar`, and checks the
 * `statusBarStyle` that arrives at the `Screen` of `react-native-screens`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Screen } from 'react-native-screens';

import { createStack } from '@/app/root/createStack';

import { LightContentStatusBar } from './safeArea';

const { Navigator, Screen: Route } = createStack();

test("a dark page makes the text of an iPhone's status bar white, and leaves this to StatusBar on Android", () => {
  const renderStack = (isDark: boolean) => (
    <NavigationContainer>
      <Navigator>
        <Route name="Video">{() => isDark && <LightContentStatusBar />}</Route>
      </Navigator>
    </NavigationContainer>
  );
  // `UNSAFE_getByType` throws unless exactly one `Screen` is rendered, so the stack must show a
  // single page.
  const getStatusBarStyle = () => screen.UNSAFE_getByType(Screen).props.statusBarStyle;
  const { rerender } = render(renderStack(true));
  expect(getStatusBarStyle()).toBe(Platform.OS === 'ios' ? 'light' : undefined);
  // This unmounts the component but keeps the page, so on iOS only the effect's cleanup can reset
  // the option.
  rerender(renderStack(false));
  expect(getStatusBarStyle()).toBeUndefined();
});
