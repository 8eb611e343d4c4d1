/*
 * Checks the keyboard and the plate rules together. The first test renders a small form that
 * stores the plate as a page would, and the two tables call the rules directly, without rendering.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { addToPlate, QVVehicleKeyBord } from '@/common';
import { renderPage } from '@/test';

import { isPlate } from './plateRule';

test('shows the provinces first, then digits and letters, and reports opening and closing once each', async () => {
  // Created outside the component, so the counts cover all its renders.
  const [onShowStart, onShowEnd] = [jest.fn(), jest.fn()];
  function PlateForm() {
    const [plate, setPlate] = useState('');
    const [isOpen, setIsOpen] = useState(true);
    return (
      <>
        <button>{`车牌${plate}`}</button>
        <QVVehicleKeyBord
          isVisible={isOpen}
          onKeyDown={(key) => setPlate(addToPlate(plate, key))}
          onKeyDelete={() => setPlate(plate.slice(0, -1))}
          onClose={() => setIsOpen(false)}
          onShowStart={onShowStart}
          onShowEnd={onShowEnd}
        />
      </>
    );
  }
  renderPage(PlateForm);
  expect(screen.queryByText('A')).toBeNull();
  // `getByText` throws if nothing matches, so finding "A" also proves that 京 has switched the
  // grid. It compares the whole text, so the button "车牌京A" doesn't count as the key "A".
  for (const key of ['京', 'A', '1']) fireEvent.click(screen.getByText(key));
  fireEvent.click(screen.getByLabelText('删除'));
  screen.getByText('车牌京A');

  fireEvent.click(screen.getByText('切换键盘'));
  screen.getByText('粤');
  fireEvent.click(screen.getByText('关闭'));
  expect([onShowStart.mock.calls.length, onShowEnd.mock.calls.length]).toEqual([1, 1]);
});

// Seven characters are the limit after a province unless the eighth completes an electric plate.
// 粤BL1234 refuses the 5 because L is not among the letters allowed there, and A1234567 grows
// because it has no province.
test.each([
  ['京A1234', '5', '京A12345'],
  ['京A12345', '6', '京A12345'],
  ['A1234567', '8', 'A12345678'],
  ['云A12345', 'D', '云A12345D'],
  ['云A12345D', '6', '云A12345D'],
  ['粤BD1234', '5', '粤BD12345'],
  ['粤BD12345', '6', '粤BD12345'],
  ['粤BL1234', '5', '粤BL1234'],
])('if the plate is %s, tapping the key %s results in %s', (plate, key, expected) =>
  expect(addToPlate(plate, key)).toBe(expected),
);

test.each([
  ['京A12345', true],
  ['粤B1234港', true],
  ['AB1234挂', true],
  ['京a12345', false],
  ['京A1234', false],
  ['云A12345D', true],
  ['云A12345K', true],
  ['云A123456', false],
  ['粤BD12345', true],
  ['粤BDF1234', true],
  ['粤BI12345', false],
])('checks whether the plate "%s" is complete and valid', (plate, isValid) => expect(isPlate(plate)).toBe(isValid));
