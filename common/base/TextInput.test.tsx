import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { show } from '@/test';

import { TextInput } from './TextInput';

const Mobile = () => {
  const [mobile, setMobile] = useState('13800000019');
  return (
    <TextInput placeholder="手机号" keyboardType="number-pad" maxLength={11} value={mobile} onChangeText={setMobile} />
  );
};

test('a key that a full number does not take leaves the cursor in its place', async () => {
  show(Mobile);
  const field = screen.getByPlaceholderText<HTMLInputElement>('手机号');
  field.focus();
  fireEvent.input(field, { target: { value: '138007000019', selectionStart: 6, selectionEnd: 6 } });
  await null;
  expect([field.value, field.selectionStart]).toEqual(['13800000019', 5]);
});
