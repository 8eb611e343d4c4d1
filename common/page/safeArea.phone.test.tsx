import { NavigationContainer } from '@react-navigation/native';
import { render, screen as drawn } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Screen } from 'react-native-screens';

import { createStack } from '@/app/root/createStack';

import { LightStatusBar } from './safeArea';

const { Navigator, Screen: Route } = createStack();

test("a dark page makes the text of an iPhone's status bar white, and leaves this to StatusBar on Android", () => {
  const page = (isDark: boolean) => (
    <NavigationContainer>
      <Navigator>
        <Route name="Film">{() => isDark && <LightStatusBar />}</Route>
      </Navigator>
    </NavigationContainer>
  );
  const clock = () => drawn.UNSAFE_getByType(Screen).props.statusBarStyle;
  const { rerender } = render(page(true));
  expect(clock()).toBe(Platform.OS === 'ios' ? 'light' : undefined);
  rerender(page(false));
  expect(clock()).toBeUndefined();
});
