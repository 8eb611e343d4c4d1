/*
 * Drives the frame with a hand-made navigation object: the test keeps the handlers the frame
 * registers, then calls blur and focus itself to imitate a visit to another page.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react';

import { isBackgroundTask } from '@/app/navigation';
import { renderPage } from '@/test';

import { HomeFrame } from './HomeFrame';

test('a home page reloads its data in the background when the user returns from another page', () => {
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    // The last handler per event name wins, and the returned empty function serves as the
    // unsubscribe.
    addListener: (name: string, handler: () => void) => ((listeners[name] = handler), () => {}),
  };
  const backgroundFlags: boolean[] = [];
  renderPage(() => (
    <NavigationContext value={navigation as never}>
      <HomeFrame
        picture="commonPersonHeaderBg"
        pictureHeight={330}
        floatingHeader={null}
        onReload={() => backgroundFlags.push(isBackgroundTask())}
      >
        {null}
      </HomeFrame>
    </NavigationContext>
  ));
  act(() => {
    listeners.blur();
    listeners.focus();
  });
  // The first load is a foreground one; only the reload on return is flagged.
  expect(backgroundFlags).toEqual([false, true]);
});
