import { fireEvent, screen } from '@testing-library/react';

import { Check, TextInput, Touchable } from '@/common';
import { renderPage } from '@/test';

import { GestureRoot } from './GestureRoot';

test('the space key ticks the focused option, and does not scroll the page', () => {
  const done: string[] = [];
  renderPage(() => (
    <GestureRoot>
      <Touchable accessibilityRole="radio" onPress={() => done.push('row')}>
        <Check label="同意" onCheck={() => done.push('box')} />
        <TextInput placeholder="备注" />
      </Touchable>
    </GestureRoot>
  ));
  const scrolls = (met: HTMLElement, more = {}) => fireEvent.keyDown(met, { key: ' ', ...more });
  const box = screen.getByRole('checkbox', { name: '同意' });
  expect(scrolls(box)).toBe(false);
  expect(scrolls(box, { repeat: true })).toBe(false);
  expect(done).toEqual(['box']);
  expect(scrolls(screen.getByRole('radio'))).toBe(false);
  // A text field inside the row still accepts spaces.
  expect(scrolls(screen.getByPlaceholderText('备注'))).toBe(true);
  expect(done).toEqual(['box', 'row']);
});
