import { fireEvent, screen } from '@testing-library/react';

import { Check, TextInput, Touchable } from '@/common';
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
  expect(pressSpace(box, { repeat: true })).toBe(false);
  expect(taps).toEqual(['box']);
  expect(pressSpace(screen.getByRole('radio'))).toBe(false);
  // A text field inside the row still accepts spaces.
  expect(pressSpace(screen.getByPlaceholderText('备注'))).toBe(true);
  expect(taps).toEqual(['box', 'row']);
});
