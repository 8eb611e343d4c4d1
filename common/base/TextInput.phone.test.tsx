import { act, fireEvent, render, screen } from '@testing-library/react-native';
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

test('phones leave it to the app to cut a pasted number', () => {
  const Mobile = () => {
    const [mobile, setMobile] = useState('');
    return (
      <TextInput
        accessibilityLabel="手机号"
        keyboardType="number-pad"
        maxLength={11}
        value={mobile}
        onChangeText={setMobile}
      />
    );
  };
  render(<Mobile />);
  const field = screen.getByLabelText('手机号');
  expect(field.props.maxLength).toBeUndefined();
  fireEvent.changeText(field, '138 0000 0019');
  expect(screen.getByLabelText('手机号').props.value).toBe('13800000019');
});

test('a digit that is taken back before the screen is drawn again stays away', () => {
  const Mobile = () => {
    const [mobile, setMobile] = useState('138');
    return <TextInput accessibilityLabel="手机号" keyboardType="number-pad" value={mobile} onChangeText={setMobile} />;
  };
  render(<Mobile />);
  act(() => {
    fireEvent.changeText(screen.getByLabelText('手机号'), '1389');
    fireEvent.changeText(screen.getByLabelText('手机号'), '138');
  });
  expect(screen.getByLabelText('手机号').props.value).toBe('138');
});
