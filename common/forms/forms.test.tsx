/*
 * Renders small pages around the form controls and drives them through the DOM, checking what the
 * user sees and what the handlers receive.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useRef, useState } from 'react';

import { Button, Check, FormInput, SendMsgCode, type SendMsgCodeHandle, Touchable } from '@/common';
import { renderPage } from '@/test';

/**
 * Replaces the whole value in one event, as a paste does, rather than key by key.
 */
const typeText = (value: string) => fireEvent.change(screen.getByPlaceholderText('请输入'), { target: { value } });
const getInputText = () => (screen.getByPlaceholderText('请输入') as HTMLInputElement).value;

test('FormInput truncates text that is pasted into a number field, and reports the truncated text', () => {
  const onChange = jest.fn();
  renderPage(() => <FormInput type="tel" maxLength={11} onChange={onChange} />);
  typeText('138000000001234');
  expect(getInputText()).toBe('13800000000');
  expect(onChange.mock.calls).toEqual([['13800000000']]);
});

test('FormInput shows the text that the page has cleaned up', () => {
  function WeightForm() {
    const [weight, setWeight] = useState<string | undefined>('5');
    // The count is never read; raising it only makes the page render again with the same `weight`.
    const [, rerender] = useState(0);
    return (
      <>
        <FormInput value={weight} onChange={(text) => setWeight(text.replace(/\D/g, ''))} />
        <FormInput placeholder="备注" defaultValue="易碎" />
        <Button.Submit text="清空" onClick={() => setWeight(undefined)} />
        <Button.Submit text="重画" onClick={() => rerender((count) => count + 1)} />
      </>
    );
  }
  renderPage(WeightForm);
  // The cleaned text equals the '5' already in state, so the page's state does not change, yet the
  // field must drop the 'a'.
  typeText('5a');
  expect(getInputText()).toBe('5');
  typeText('');
  expect(getInputText()).toBe('');
  fireEvent.click(screen.getByText('清空'));
  typeText('7');
  expect(getInputText()).toBe('7');
  // Here `value` goes from '7' to undefined, which must empty the field rather than leave the last
  // text standing.
  fireEvent.click(screen.getByText('清空'));
  expect(getInputText()).toBe('');

  const noteInput = screen.getByPlaceholderText('备注') as HTMLInputElement;
  expect(noteInput.value).toBe('易碎');
  // The next render must not restore default text that the user has cleared.
  fireEvent.change(noteInput, { target: { value: '' } });
  fireEvent.click(screen.getByText('重画'));
  expect(noteInput.value).toBe('');
});

test('a check mark without a handler passes taps on to its row', () => {
  const onPress = jest.fn();
  renderPage(() => (
    <Touchable onPress={onPress}>
      <Check />
    </Touchable>
  ));
  // `hidden: true` finds the check mark even if it is left out of the accessibility tree. The
  // click must reach the row exactly once.
  fireEvent.click(screen.getByRole('checkbox', { hidden: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('SendMsgCode sends at most one code a minute, even if the user taps quickly or leaves the page and comes back', async () => {
  jest.useFakeTimers();
  const send = jest.fn();
  function CodeForm() {
    const buttonRef = useRef<SendMsgCodeHandle>(null);
    return (
      <SendMsgCode
        ref={buttonRef}
        id="bindMobile"
        pressAction={() => {
          // Both calls run in one tap, before any render, so only a lock that takes effect at once
          // can stop the second.
          buttonRef.current?.startCountDown(send);
          buttonRef.current?.startCountDown(send);
        }}
      />
    );
  }
  // The async `act` also lets pending promises and state updates settle before the next check.
  const advanceSeconds = (seconds: number) => act(async () => void jest.advanceTimersByTime(seconds * 1000));
  const { unmount } = renderPage(CodeForm);
  fireEvent.click(screen.getByText('获取验证码'));
  await advanceSeconds(1);
  fireEvent.click(screen.getByText('59s后重试'));
  expect(send).toHaveBeenCalledTimes(1);

  unmount();
  // One second before leaving and 19 after make 20 of 60, so the remounted button, having the same
  // `id`, must resume at 40.
  await advanceSeconds(19);
  renderPage(CodeForm);
  screen.getByText('40s后重试');
  await advanceSeconds(40);
  fireEvent.click(screen.getByText('重新获取'));
  expect(send).toHaveBeenCalledTimes(2);
});
