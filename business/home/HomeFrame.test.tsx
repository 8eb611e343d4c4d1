import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react';

import { isInBackground } from '@/app/navigation';
import { renderPage } from '@/test';

import { HomeFrame } from './HomeFrame';

test('a home page reloads its data in the background when the user returns from another page', () => {
  const heard: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (name: string, handler: () => void) => ((heard[name] = handler), () => {}),
  };
  const givesWay: boolean[] = [];
  renderPage(() => (
    <NavigationContext value={navigation as never}>
      <HomeFrame
        picture="commonPersonHeaderBg"
        pictureHeight={330}
        floatingHeader={null}
        onReload={() => givesWay.push(isInBackground())}
      >
        {null}
      </HomeFrame>
    </NavigationContext>
  ));
  act(() => {
    heard.blur();
    heard.focus();
  });
  expect(givesWay).toEqual([false, true]);
});
