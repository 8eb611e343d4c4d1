import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { _, cleanAmount, cleanAppliedAmount } from '@/app/utils';

import { TextInput } from './TextInput';

function Name() {
  const [name, setName] = useState('');
  return <TextInput accessibilityLabel="姓名" maxLength={2} value={name} onChangeText={setName} />;
}

test('counts Chinese characters towards the limit, but not pinyin letters that are still being composed', () => {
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

test('keeps a loaded note that is longer than the limit, and truncates only what the user adds', () => {
  const onChangeText = jest.fn();
  const renderNote = (value: string) => (
    <TextInput accessibilityLabel="备注" maxLength={5} value={value} onChangeText={onChangeText} />
  );
  const { rerender } = render(renderNote(''));
  const field = () => screen.getByLabelText('备注');
  const endEditing = (text: string) => fireEvent(field(), 'endEditing', { nativeEvent: { text } });
  rerender(renderNote('送到后门，先打电话')); // the record has loaded
  fireEvent(field(), 'focus');
  endEditing('送到后门，先打电话');
  expect(onChangeText).not.toHaveBeenCalled();
  fireEvent.changeText(field(), '送到后门，先打电话！');
  fireEvent.changeText(field(), '送到后门，打电话');
  expect(onChangeText.mock.calls).toEqual([['送到后门，先打电话'], ['送到后门，打电话']]);
  rerender(renderNote('送到前门')); // another record
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), '送到前门，急');
  expect(onChangeText).toHaveBeenLastCalledWith('送到前门，');
});

test('truncates a pasted number itself instead of leaving this to the phone', () => {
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

test('a digit that is typed and deleted before the next render stays deleted', () => {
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

test.each([cleanAmount, cleanAppliedAmount])(
  'lets the user delete the first digits of an amount and type them again',
  (clean) => {
    let amount = '';
    const Money = () => {
      const [money, setMoney] = useState('1000.50');
      amount = money;
      const change = (text: string) => setMoney(clean(text));
      return <TextInput accessibilityLabel="金额" keyboardType="decimal-pad" value={money} onChangeText={change} />;
    };
    render(<Money />);
    const field = () => screen.getByLabelText('金额');
    const type = (text: string) => {
      fireEvent.changeText(field(), text);
      return [field().props.value, amount];
    };
    expect(type('000.50')).toEqual(['000.50', '0.50']);
    expect(type('2000.50')).toEqual(['2000.50', '2000.50']);
    expect(type('.50')).toEqual(['.50', '0.50']);
    expect(type('3.50')).toEqual(['3.50', '3.50']);
    expect(type('')).toEqual(['', '']);
    expect(type('.')).toEqual(['.', '']);
    expect(type('.5')).toEqual(['.5', '0.5']);
    fireEvent(field(), 'blur');
    expect(field().props.value).toBe('0.5');
    expect(type('￥.50')).toEqual(['.50', '0.50']);
    expect(type('12.')).toEqual(['12.', '12']);
    expect(type('12..')).toEqual(['12.', '12']);
    expect(type('12. ')).toEqual(['12.', '12']);
    expect(type('1２。5')).toEqual(['1２。5', '12.5']);
    expect(type('1２。')).toEqual(['1２。', '12']);
    fireEvent(field(), 'blur');
    expect(field().props.value).toBe('12');
    type('0');
    expect(type('00')).toEqual(['0', '0']);
  },
);

test.each([
  ['', '¥ 1,234.56', '1234.56'],
  ['', '12,345.67', '12345.67'],
  ['', '1234.5678912', '1234.56'], // copied from a calculator
  ['88', '123,456.78', '88'], // too long, but truncating it would turn it into a different amount
  ['12345.67', '12345.678', '12345.67'],
  ['12345.67', '123945.67', '12345.67'],
  ['1234567.89', '123456.89', '123456.89'], // from the platform, longer than the limit
  ['', '.123456789', '0.12'],
])(
  'an amount field rejects only input that makes the amount too long (before: "%s", input: "%s", after: "%s")',
  (initialText, input, expected) => {
    const Money = () => {
      const [money, setMoney] = useState(initialText);
      const change = (text: string) => setMoney(cleanAmount(text));
      return (
        <TextInput
          accessibilityLabel="金额"
          keyboardType="decimal-pad"
          maxLength={8}
          value={money}
          onChangeText={change}
        />
      );
    };
    render(<Money />);
    const field = screen.getByLabelText('金额');
    expect(field.props.maxLength).toBeUndefined();
    fireEvent.changeText(field, input);
    fireEvent(field, 'blur');
    expect(screen.getByLabelText('金额').props.value).toBe(expected);
  },
);

test('limits the total length of a weight that can have any number of decimals', () => {
  const Tons = () => {
    const [tons, setTons] = useState('');
    const change = (text: string) => setTons(_.clearNoNum(text));
    return (
      <TextInput accessibilityLabel="吨" keyboardType="decimal-pad" maxLength={10} value={tons} onChangeText={change} />
    );
  };
  render(<Tons />);
  fireEvent.changeText(screen.getByLabelText('吨'), '33.33333333333');
  expect(screen.getByLabelText('吨').props.value).toBe('33.3333333');
});
