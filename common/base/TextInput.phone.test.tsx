/*
 * Types, pastes and blurs in `TextInput` as it behaves on phones, and compares the text that the
 * field shows with the value that its caller receives. Most fields here are small controlled
 * components, because the input hooks compare each new text with the value rendered last. The
 * tests cover plain text, digit fields and amounts in turn, since each kind enforces its length
 * limit in a different way.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { _, cleanAmount, cleanRequestedAmount } from '@/app/utils';

import { TextInput } from './TextInput';

function NameField() {
  const [name, setName] = useState('');
  return <TextInput accessibilityLabel="姓名" maxLength={2} value={name} onChangeText={setName} />;
}

// Lower-case letters are left out of the count while typing: "张wei" counts as 1 of 2 characters,
// but "张伟明" counts as 3 and is cut to "张伟".
test('counts Chinese characters towards the limit, but not pinyin letters that are still being composed', () => {
  render(<NameField />);
  const getField = () => screen.getByLabelText('姓名');
  const typeAndGetText = (text: string) => {
    fireEvent.changeText(getField(), text);
    return getField().props.value as string;
  };
  expect(['zhang', '张', '张wei', '张伟', '张伟明'].map(typeAndGetText)).toEqual([
    'zhang',
    '张',
    '张wei',
    '张伟',
    '张伟',
  ]);
  // Once editing ends, letters count too: "张wei" has 4 characters and is cut to 2.
  typeAndGetText('张wei');
  fireEvent(getField(), 'endEditing', { nativeEvent: { text: '张wei' } });
  expect(getField().props.value).toBe('张w');
});

// The limit is the larger of `maxLength` and the text's length at focus. The loaded note has 9
// characters, so the limit rises from 5 to 9 and a tenth character is cut off.
test('keeps a loaded note that is longer than the limit, and truncates only what the user adds', () => {
  const onChangeText = jest.fn();
  const renderNote = (value: string) => (
    <TextInput accessibilityLabel="备注" maxLength={5} value={value} onChangeText={onChangeText} />
  );
  // The field is first rendered empty, so a length taken on mount instead of at focus would be 0
  // and the loaded note would be truncated.
  const { rerender } = render(renderNote(''));
  const getField = () => screen.getByLabelText('备注');
  const endEditing = (text: string) => fireEvent(getField(), 'endEditing', { nativeEvent: { text } });
  rerender(renderNote('送到后门，先打电话')); // the record has loaded
  fireEvent(getField(), 'focus');
  endEditing('送到后门，先打电话');
  expect(onChangeText).not.toHaveBeenCalled();
  fireEvent.changeText(getField(), '送到后门，先打电话！');
  fireEvent.changeText(getField(), '送到后门，打电话');
  expect(onChangeText.mock.calls).toEqual([['送到后门，先打电话'], ['送到后门，打电话']]);
  // Focusing again measures the new record. It has 4 characters, so the limit falls back to 5 and
  // the earlier 9 no longer applies.
  rerender(renderNote('送到前门')); // another record
  fireEvent(getField(), 'focus');
  fireEvent.changeText(getField(), '送到前门，急');
  expect(onChangeText).toHaveBeenLastCalledWith('送到前门，');
});

test('truncates a pasted number itself instead of leaving this to the phone', () => {
  const MobileField = () => {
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
  render(<MobileField />);
  const field = screen.getByLabelText('手机号');
  // A native limit of 11 would cut the pasted text to "138 0000 00" before the spaces are removed,
  // which leaves 9 digits.
  expect(field.props.maxLength).toBeUndefined();
  fireEvent.changeText(field, '138 0000 0019');
  expect(screen.getByLabelText('手机号').props.value).toBe('13800000019');
});

test('a digit that is typed and deleted before the next render stays deleted', () => {
  const MobileField = () => {
    const [mobile, setMobile] = useState('138');
    return <TextInput accessibilityLabel="手机号" keyboardType="number-pad" value={mobile} onChangeText={setMobile} />;
  };
  render(<MobileField />);
  // The shared `act` delays rendering, so both changes are handled while the rendered value is
  // still "138". The second text equals that value but must still be reported, or the state would
  // stay at "1389".
  act(() => {
    fireEvent.changeText(screen.getByLabelText('手机号'), '1389');
    fireEvent.changeText(screen.getByLabelText('手机号'), '138');
  });
  expect(screen.getByLabelText('手机号').props.value).toBe('138');
});

test.each([cleanAmount, cleanRequestedAmount])(
  'lets the user delete the first digits of an amount and type them again',
  (clean) => {
    // Holds the caller's state from the latest render, so each step can compare the displayed text
    // (first) with the stored amount (second).
    let amount = '';
    const AmountField = () => {
      const [money, setMoney] = useState('1000.50');
      amount = money;
      const change = (text: string) => setMoney(clean(text));
      return <TextInput accessibilityLabel="金额" keyboardType="decimal-pad" value={money} onChangeText={change} />;
    };
    render(<AmountField />);
    const getField = () => screen.getByLabelText('金额');
    const typeAndGetValues = (text: string) => {
      fireEvent.changeText(getField(), text);
      return [getField().props.value, amount];
    };
    // "000.50" is the end of the displayed "1000.50", so it is treated as half-edited: the field
    // keeps it, while the caller gets "0.50".
    expect(typeAndGetValues('000.50')).toEqual(['000.50', '0.50']);
    expect(typeAndGetValues('2000.50')).toEqual(['2000.50', '2000.50']);
    expect(typeAndGetValues('.50')).toEqual(['.50', '0.50']);
    expect(typeAndGetValues('3.50')).toEqual(['3.50', '3.50']);
    expect(typeAndGetValues('')).toEqual(['', '']);
    expect(typeAndGetValues('.')).toEqual(['.', '']);
    expect(typeAndGetValues('.5')).toEqual(['.5', '0.5']);
    // Losing focus discards the half-typed ".5", and the field shows the caller's "0.5".
    fireEvent(getField(), 'blur');
    expect(getField().props.value).toBe('0.5');
    expect(typeAndGetValues('￥.50')).toEqual(['.50', '0.50']);
    expect(typeAndGetValues('12.')).toEqual(['12.', '12']);
    expect(typeAndGetValues('12..')).toEqual(['12.', '12']);
    expect(typeAndGetValues('12. ')).toEqual(['12.', '12']);
    // The caller gets plain digits at once, but the field keeps the full-width ones until blur, so
    // that an IME composition isn't interrupted.
    expect(typeAndGetValues('1２。5')).toEqual(['1２。5', '12.5']);
    expect(typeAndGetValues('1２。')).toEqual(['1２。', '12']);
    fireEvent(getField(), 'blur');
    expect(getField().props.value).toBe('12');
    typeAndGetValues('0');
    expect(typeAndGetValues('00')).toEqual(['0', '0']);
  },
);

// The limit of 8 applies to the cleaned amount: "¥ 1,234.56" has 10 characters but counts as 7.
// "123,456.78" still has 9 after cleaning and is rejected, so "88" stays. A longer initial value
// raises the limit to its own length.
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
    const AmountField = () => {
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
    render(<AmountField />);
    const field = screen.getByLabelText('金额');
    // A native limit of 8 would cut "¥ 1,234.56" to "¥ 1,234." and lose the decimals.
    expect(field.props.maxLength).toBeUndefined();
    fireEvent.changeText(field, input);
    fireEvent(field, 'blur');
    expect(screen.getByLabelText('金额').props.value).toBe(expected);
  },
);

// A rejected input never reaches `onChangeText`, so the earlier amount stays. Separators within
// one number are dropped, as in "1 310.50", whereas "12 3800" counts as two numbers.
test.each([
  ['', '12月运费3800元', ''],
  ['500', '12月运费3800元', '500'],
  ['12', '12月运费3800元', '12'],
  ['3800', '1车3800元', '3800'],
  ['', '12 3800', ''],
  ['', '3800-4000', ''],
  ['500', '￥1,310.50', '1310.50'],
  ['0', '0￥1,310.50', '01310.50'],
  ['', '运费1,310,500.5元', '1310500.5'],
  ['', '1 310.50', '1310.50'],
  ['', '131元', '131'],
  ['38', '3a8', '38'],
  ['38', '3元8', '38'],
  ['', '1a2.5', '12.5'],
  ['12', '12,5', '125'], // the phone was too slow to remove the comma before the next digit was typed
  ['12', '12，5', '125'],
  ['380', '38,00', '3800'],
])('an amount field never joins several pasted numbers (before: "%s", input: "%s", after: "%s")', (...texts) => {
  const [initialText, input, expected] = texts;
  // Without `maxLength` the limit is infinite, so a rejection here can't be caused by the length.
  const AmountField = () => {
    const [money, setMoney] = useState(initialText);
    const change = (text: string) => setMoney(cleanAmount(text));
    return <TextInput accessibilityLabel="金额" keyboardType="decimal-pad" value={money} onChangeText={change} />;
  };
  render(<AmountField />);
  fireEvent.changeText(screen.getByLabelText('金额'), input);
  expect(screen.getByLabelText('金额').props.value).toBe(expected);
});

test('limits the total length of a weight that can have any number of decimals', () => {
  const WeightField = () => {
    const [tons, setTons] = useState('');
    const change = (text: string) => setTons(_.clearNoNum(text));
    return (
      <TextInput accessibilityLabel="吨" keyboardType="decimal-pad" maxLength={10} value={tons} onChangeText={change} />
    );
  };
  render(<WeightField />);
  // The amount passes the length check because `cleanAmount` shortens its decimals. The raw text
  // is then cut to 10 characters, which removes decimals but leaves the whole tons intact.
  fireEvent.changeText(screen.getByLabelText('吨'), '33.33333333333');
  expect(screen.getByLabelText('吨').props.value).toBe('33.3333333');
});
