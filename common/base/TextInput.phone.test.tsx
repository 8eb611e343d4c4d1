import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { TextInput } from './TextInput';

function Name() {
  const [name, setName] = useState('');
  return <TextInput accessibilityLabel="姓名" maxLength={2} value={name} onChangeText={setName} />;
}

test('a limit counts characters, not the letters of the pinyin that is being composed', () => {
  render(<Name />);
  const field = () => screen.getByLabelText('姓名');
  const type = (text: string) => {
    fireEvent.changeText(field(), text);
    return field().props.value as string;
  };
  expect(['zhang', '张', '张wei', '张伟', '张伟明'].map(type)).toEqual(['zhang', '张', '张wei', '张伟', '张伟']);
  type('张wei');
  fireEvent(field(), 'endEditing', { nativeEvent: { text: '张wei' } });
  expect(field().props.value).toBe('张w');
});
