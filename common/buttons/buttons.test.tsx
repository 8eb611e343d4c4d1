/*
 * Taps buttons on a rendered page and checks which taps start the action: while its promise is
 * pending, shortly after the last tap, during a countdown and after a clock change. The timers are
 * fake, so each test moves the time itself.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import { Button, HeaderButton } from '@/common';
import { renderPage } from '@/test';

/**
 * The async `act` also lets promise callbacks and their state updates run before the next
 * assertion.
 */
const advanceTime = (milliseconds: number) => act(async () => void jest.advanceTimersByTime(milliseconds));
beforeEach(() => void jest.useFakeTimers());

test.each([
  ['a button', (save: () => unknown) => <Button.Submit text="保存" onClick={save} />],
  ['a header button', (save: () => unknown) => <HeaderButton text="保存" onClick={save} />],
])(
  'ignores taps on %s while its action is running, and accepts them again after a failure',
  async (_, renderButton) => {
    let rejectSave = (_: Error) => {};
    const save = jest.fn(() => new Promise<void>((_, reject) => (rejectSave = reject)));
    renderPage(() => renderButton(save));
    const tap = () => fireEvent.click(screen.getByText('保存'));
    tap();
    // Two seconds rule out a mere time limit: the next tap is ignored because the promise is still
    // pending.
    await advanceTime(2000);
    tap();
    expect(save).toHaveBeenCalledTimes(1);

    // `createActionGuard` swallows errors with this flag. It rethrows others, after ending the
    // busy state.
    await act(async () => rejectSave(Object.assign(new Error('Network Error'), { isAxiosError: true })));
    tap();
    expect(save).toHaveBeenCalledTimes(2);
  },
);

test('LongButton ignores a second tap within 600 ms, even if its action has finished', async () => {
  const open = jest.fn();
  renderPage(() => <Button.LongButton onClick={open} />);
  const tap = () => fireEvent.click(screen.getByText('确定'));
  tap();
  await advanceTime(100);
  tap();
  expect(open).toHaveBeenCalledTimes(1);
  await advanceTime(600);
  tap();
  expect(open).toHaveBeenCalledTimes(2);
});

test('SendButton lets the user request another code after the countdown, or at once if sending fails', async () => {
  const callback = jest.fn();
  // `clickValid` reads this variable at the tap, so changing it needs no re-render.
  let isValid = false;
  const send = jest.fn(async () => {});
  renderPage(() => (
    <Button.SendButton time={3} resetWhenError clickValid={() => isValid} onClick={send} callback={callback} />
  ));
  const tap = () => act(async () => void fireEvent.click(screen.getByText('获取验证码')));
  await tap();
  expect(send).not.toHaveBeenCalled();

  isValid = true;
  await tap();
  screen.getByText('3秒后重发');
  await advanceTime(1000);
  screen.getByText('2秒后重发');
  // Three seconds after sending, the countdown is at 0 and the label that `tap` looks for is back.
  await advanceTime(2000);
  expect(callback).toHaveBeenCalledTimes(1);

  send.mockRejectedValueOnce(new Error('Network Error'));
  await tap();
  screen.getByText('获取验证码');
});

test("no button stays blocked after the phone's clock is set back", async () => {
  const open = jest.fn();
  const save = jest.fn();
  renderPage(() => (
    <>
      <Button.LongButton onClick={open} />
      <Button.Submit text="保存" debounceTime={500} onClick={save} />
      <Button.SendButton time={60} onClick={async () => {}} />
    </>
  ));
  const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
  await tap('确定');
  await tap('保存');
  await tap('获取验证码');
  // Moves `Date.now()` back by 10 minutes without running timers. One second later, `useCountdown`
  // gets 60 + 600 - 1 = 659 remaining seconds, more than its 60, and so returns 0.
  jest.setSystemTime(Date.now() - 600_000);
  await advanceTime(1000);
  await tap('确定');
  expect(open).toHaveBeenCalledTimes(2);
  await tap('保存');
  expect(save).toHaveBeenCalledTimes(2);
  screen.getByText('获取验证码');
});
