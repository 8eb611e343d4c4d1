/*
 * Checks in a browser-like DOM that the cursor keeps its distance from the end of the text when a
 * field changes or rejects what was typed. The inputs cover digit fields, where each change is
 * tracked, and amounts, where a rejection is.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { renderPage } from '@/test';

import { TextInput } from './TextInput';

const MobileField = ({ route }: { route: { params: { initialText: string } } }) => {
  const [mobile, setMobile] = useState(route.params.initialText);
  return (
    <TextInput placeholder="手机号" keyboardType="number-pad" maxLength={11} value={mobile} onChangeText={setMobile} />
  );
};

// "|" marks the cursor. In the first row 6 characters follow it, so in the 11 digits that remain
// it belongs at 11 - 6 = 5.
test.each([
  ['a digit that a full field rejects', '13800000019', '138007|000019', '13800|000019'],
  ['a digit from a Chinese keyboard', '13800000019', '138０|00000019', '138|00000019'],
  ['pasted digits with spaces', '1380019', '138 0000 |0019', '1380000|0019'],
])('the cursor stays in place after this input: %s', async (_, initialText, input, expected) => {
  renderPage(MobileField, { initialText });
  const field = screen.getByPlaceholderText<HTMLInputElement>('手机号');
  field.focus();
  const cursor = input.indexOf('|');
  fireEvent.input(field, { target: { value: input.replace('|', ''), selectionStart: cursor, selectionEnd: cursor } });
  // `keepCursor` moves the cursor in a microtask, so the test has to yield before it reads the
  // position.
  await null;
  const { value, selectionStart } = field;
  expect(`${value.slice(0, selectionStart!)}|${value.slice(selectionStart!)}`).toBe(expected);
});

test('a full amount field rejects another digit and keeps the cursor in place', async () => {
  const AmountField = () => {
    const [money, setMoney] = useState('12345.67');
    return (
      <TextInput placeholder="金额" keyboardType="decimal-pad" maxLength={8} value={money} onChangeText={setMoney} />
    );
  };
  renderPage(AmountField);
  const field = screen.getByPlaceholderText<HTMLInputElement>('金额');
  field.focus();
  fireEvent.input(field, { target: { value: '123945.67', selectionStart: 4, selectionEnd: 4 } });
  await null;
  // Five characters followed the cursor in "123945.67", so it returns to 8 - 5 = 3.
  expect([field.value, field.selectionStart]).toEqual(['12345.67', 3]);
});
