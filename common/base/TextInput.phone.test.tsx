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

test.each([
  ['', '138 0000 0019', '13800000019'],
  ['', '\u202d+86 138-0000-0019\u202c', '13800000019'],
  ['13800000018', '8613800000019', '13800000019'],
  ['138', '1380000 0019', '13800000019'],
  ['0571', '0571-', '0571-'], // a dash typed by hand
  ['13800000019', '138000500019', '13800000019'], // a key into the middle of a full field
  ['1380000019', '138005600019', '13800500019'], // two quick keys where there is room for one
  ['0571-88888888', '0571-8888888', '0571-8888888'], // from the platform, and longer than the field
  ['1', '+86-13800000011', '13800000011'], // over all that was there, which the end happens to repeat
  ['86', '8613800000019', '13800000019'],
  ['13800000019', '1380056000019', '13800000019'],
])('a field for a mobile number that holds "%s" makes of "%s" "%s"', (before, text, after) => {
  const Mobile = () => {
    const [mobile, setMobile] = useState(before);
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
  expect(field.props.maxLength).toBeUndefined(); // phones would cut first
  fireEvent.changeText(field, text);
  expect(screen.getByLabelText('手机号').props.value).toBe(after);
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
