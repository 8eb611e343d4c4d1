/*
 * Checks how `GestureRoot` handles keys and the mouse wheel in a browser: which element a key
 * taps, when the wheel moves a row of tabs instead of the page, and what the Escape key closes.
 * The tests render small pages and send DOM events to their elements. `fireEvent` returns false if
 * a listener has prevented the default action, so its result tells whether the browser would still
 * scroll or type.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { usePhotoTracker } from '@/app/host/views/camera/usePhotoTracker';
import { showMessageBox } from '@/app/navigation';
import { Check, TextInput, Touchable } from '@/common';
import { BottomSheet } from '@/common/layers/BottomSheet';
import { renderPage } from '@/test';

import { GestureRoot } from './GestureRoot';

test('the space key ticks the focused option, and does not scroll the page', () => {
  const taps: string[] = [];
  renderPage(() => (
    <GestureRoot>
      <Touchable accessibilityRole="radio" onPress={() => taps.push('row')}>
        <Check label="同意" onCheck={() => taps.push('box')} />
        <TextInput placeholder="备注" />
      </Touchable>
    </GestureRoot>
  ));
  const pressSpace = (element: HTMLElement, eventFields = {}) =>
    fireEvent.keyDown(element, { key: ' ', ...eventFields });
  const box = screen.getByRole('checkbox', { name: '同意' });
  expect(pressSpace(box)).toBe(false);
  // A held key must not tap again, but each repeat would scroll the page, so the default action is
  // still prevented.
  expect(pressSpace(box, { repeat: true })).toBe(false);
  // The single entry proves two things: the repeat did not tap, and the tap on the box did not
  // reach the row around it.
  expect(taps).toEqual(['box']);
  expect(pressSpace(screen.getByRole('radio'))).toBe(false);
  // A text field inside the row still accepts spaces.
  expect(pressSpace(screen.getByPlaceholderText('备注'))).toBe(true);
  expect(taps).toEqual(['box', 'row']);
});

test('the Enter key taps a focused card once, and not the card around a focused button', () => {
  const taps: string[] = [];
  renderPage(() => (
    <GestureRoot>
      <Touchable onPress={() => taps.push('card')}>
        <Touchable accessibilityRole="button" onPress={() => taps.push('button')} />
      </Touchable>
    </GestureRoot>
  ));
  // The card has no explicit role, and is found as a link.
  for (const role of ['link', 'button']) {
    const element = screen.getByRole(role);
    fireEvent.keyDown(element, { key: 'Enter' });
    fireEvent.keyDown(element, { key: 'Enter', repeat: true });
    // The release is sent too, so that a second tap at this point would show up in the list.
    fireEvent.keyUp(element, { key: 'Enter' });
  }
  // jsdom does not click a native button when the Enter key is pressed.
  expect(taps).toEqual(['card']);
});

test('the mouse wheel scrolls a row of tabs, and the page once the row has reached its end', () => {
  renderPage(() => (
    <GestureRoot>
      <ScrollView horizontal accessibilityRole="tablist">
        <Touchable accessibilityRole="tab" />
      </ScrollView>
    </GestureRoot>
  ));
  // jsdom has no layout: let the row scroll by up to 150 pixels, as a browser would.
  let scrollLeft = 0;
  // The setter clamps the offset. At the end of the row, 150 + 100 becomes 150 again, and the
  // unchanged offset tells the wheel handler to leave the event to the page.
  Object.defineProperty(screen.getByRole('tablist'), 'scrollLeft', {
    get: () => scrollLeft,
    set: (value: number) => (scrollLeft = Math.min(150, Math.max(0, value))),
  });
  const turnWheel = (eventFields: WheelEventInit) => {
    // The event goes to the tab, so the handler has to find the row among the tab's ancestors.
    const scrollsPage = fireEvent.wheel(screen.getByRole('tab'), eventFields);
    return [scrollLeft, scrollsPage];
  };
  expect(turnWheel({ deltaY: -100 })).toEqual([0, true]);
  expect(turnWheel({ deltaY: 100 })).toEqual([100, false]);
  // Browsers zoom with the Ctrl key, and scroll sideways by themselves with a touchpad.
  expect(turnWheel({ deltaY: 100, ctrlKey: true })).toEqual([100, true]);
  expect(turnWheel({ deltaX: 30, deltaY: 2 })).toEqual([100, true]);
  // Only 50 of the 100 pixels are left, but the row still moves, so the page stays where it is
  // until the next turn.
  expect(turnWheel({ deltaY: 100 })).toEqual([150, false]);
  expect(turnWheel({ deltaY: 100 })).toEqual([150, true]);
});

test('the Escape key closes only the newest of a message and the sheet below it', async () => {
  renderPage(function Page() {
    const [isOpen, setIsOpen] = useState(true);
    return (
      <GestureRoot>
        <BottomSheet visible={isOpen} onClose={() => setIsOpen(false)}>
          <TextInput placeholder="备注" />
        </BottomSheet>
      </GestureRoot>
    );
  });
  const field = screen.getByPlaceholderText('备注');
  const press = (eventFields = {}) => fireEvent.keyDown(field, { key: 'Escape', ...eventFields });
  // Each press is followed by a release, because the release must not close another layer.
  const release = () => fireEvent.keyUp(field, { key: 'Escape' });
  await act(async () => showMessageBox({ text: '确定提交？' }));

  press();
  press({ repeat: true });
  release();
  expect(screen.queryByText('确定提交？')).toBeNull();
  expect(screen.queryByPlaceholderText('备注')).toBeTruthy();

  // While the user types Chinese, the key only cancels the character.
  press({ isComposing: true });
  release();
  // Here `isComposing` is not set, so only the key code can keep the sheet open.
  press({ keyCode: 229 });
  release();
  expect(screen.queryByPlaceholderText('备注')).toBeTruthy();

  press();
  release();
  await waitFor(() => expect(screen.queryByPlaceholderText('备注')).toBeNull());
});

test('the Escape key does not leave the camera while it takes a photo', async () => {
  const { toasts } = renderPage(function Page() {
    const { begin } = usePhotoTracker();
    // eslint-disable-next-line react-hooks/exhaustive-deps
    useEffect(begin, []);
    return <GestureRoot>{null}</GestureRoot>;
  });
  await act(async () => fireEvent.keyDown(document.body, { key: 'Escape' }));
  // The test judges by the toasts: a message in reaction to the key would make it fail.
  expect(toasts).toEqual([]);
});
