/*
 * Runs `usePayCode` against a simulated platform and moves a fake clock forward to check which
 * code is shown and which codes are polled. A test changes `statuses` while the hook is running,
 * then advances the time so that the next poll picks up the change. Each test that needs a
 * platform creates its own source, so its codes start again at A1. The last test renders
 * `PayCodeView` directly and needs no source.
 */
import { act, render, renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { createTapGuard, mockHost } from '@/app/host';
import { isBackgroundTask } from '@/app/navigation';

import { PayCodeView, usePayCode } from './';

// The fake clock has to be in place before a hook renders, because timers started earlier would
// run in real time. It also replaces `Date`, so times that are read and timers advance together.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between timers, which the source's replies need.
 * Advancing by 0 seconds therefore still delivers the first code.
 */
const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/**
 * Simulates a platform that issues the codes A1, A2 and so on, and reports the state that the test has set for each
 * code.
 */
function createCodeSource(statuses: Record<string, 'open' | 'pending' | 'ended' | 'replace'> = {}) {
  let codeCount = 0;
  const polledCodes: string[] = [];
  const source = {
    // The text is evaluated first and raises the counter, so both fields carry the same number:
    // the first call gives `code A1` and `A1`.
    requestCode: async () => ({ text: `code A${++codeCount}`, codeNo: `A${codeCount}` }),
    fetchPayment: async (codeNo: string) => {
      polledCodes.push(codeNo);
      // The code number itself serves as the payment, which is how `handlePayment` can look up the
      // state to report.
      return codeNo;
    },
    // Looked up anew for each reply, so a change to `statuses` during a test takes effect at the
    // next poll. Codes without an entry count as open.
    handlePayment: (codeNo: string) => statuses[codeNo] ?? 'open',
  };
  return { source, polledCodes, statuses };
}

test('replaces a code after a minute, and still polls the previous one for a while', async () => {
  const { source, polledCodes, statuses } = createCodeSource();
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await advanceSeconds(0);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1', seconds: 59 });
  await advanceSeconds(59);
  expect(result.current).toMatchObject({ text: 'code A1', seconds: 0 });
  await advanceSeconds(1);
  expect(result.current).toMatchObject({ text: 'code A2', seconds: 59 });

  statuses.A1 = 'pending'; // scanned in its last second
  await advanceSeconds(2);
  expect(result.current).toMatchObject({ phase: 'pending', text: '' });
  // Emptied in place, because the source keeps adding to this same array. From here on it holds
  // only polls made while the payment is in progress.
  polledCodes.length = 0;
  await advanceSeconds(90); // a slow payment is neither forgotten nor covered by a new code
  expect(new Set(polledCodes)).toEqual(new Set(['A1']));
  statuses.A1 = 'replace';
  await advanceSeconds(2);
  // A3 rather than A2: the payment with A1 took A2 off the screen, and a new code is requested
  // once it has ended.
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
});

test('finds a payment with any of the earlier codes; if that payment has already ended, the newest code stays', async () => {
  const { source, statuses } = createCodeSource();
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await advanceSeconds(0);
  await act(() => result.current.replaceCode());
  await act(() => result.current.replaceCode());
  // Two replacements have made A3 the current code, so A1 and A2 are both earlier ones.
  statuses.A2 = 'replace';
  await advanceSeconds(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
  statuses.A1 = 'pending';
  await advanceSeconds(2);
  expect(result.current).toMatchObject({ phase: 'pending', text: '' });
});

test('follows a payment to its end, no matter how many codes are issued after it', async () => {
  const { source, statuses } = createCodeSource({ A1: 'pending' });
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await advanceSeconds(0);
  statuses.A1 = 'open'; // the platform no longer reports the payment
  await advanceSeconds(2);
  // A2 appeared when A1 was reported open again, so these five taps lead to A7.
  for (let taps = 0; taps < 5; taps++) await act(() => result.current.replaceCode());
  statuses.A7 = 'pending';
  await advanceSeconds(2);
  expect(result.current).toMatchObject({ phase: 'pending', pendingCodeNo: 'A7' });
  // A1 is still polled although A7 now has a payment in progress, and its end also ends the phase.
  statuses.A1 = 'ended';
  await advanceSeconds(2);
  expect(result.current.phase).toBe('ended');
});

// `undefined` stands for a reply that never arrived, `null` for a reply without data. Only the
// second kind uses up the polls that a replaced code has left.
test.each([
  ['keeps polling a replaced code while no replies arrive', undefined, 'pending'],
  ['stops polling a replaced code after several replies without data', null, 'shown'],
])('%s', async (_, noPayment, phase) => {
  const { source, statuses } = createCodeSource();
  let hasData = true;
  const fetchPayment = async (codeNo: string) => (hasData ? codeNo : noPayment);
  const { result } = renderHook(() => usePayCode({ ...source, fetchPayment }, 'card'));
  await advanceSeconds(59);
  hasData = false;
  // A1 is replaced one second into this minute, so it spends the remaining 59 seconds as an
  // earlier code without data.
  await advanceSeconds(60);
  statuses.A1 = 'pending';
  hasData = true;
  await advanceSeconds(3);
  expect(result.current.phase).toBe(phase);
});

/** Lets a test send the app to the background and back. */
function mockAppState() {
  // Holds the handler that the hook registers last, so the returned function can call it as the
  // system would.
  const listener = { change: (_: AppStateStatus) => {} };
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, handler) => {
    listener.change = handler;
    return { remove: () => {} };
  });
  return (state: AppStateStatus) => act(() => listener.change(state));
}

test('with `staysValid`, a code is not replaced until its payment has ended', async () => {
  const changeAppState = mockAppState();
  const { source, polledCodes, statuses } = createCodeSource();
  const { result } = renderHook(() => usePayCode({ ...source, staysValid: true }, 'card'));
  // Longer than the minute after which a code would otherwise be replaced.
  await advanceSeconds(90);
  changeAppState('background');
  polledCodes.length = 0;
  await advanceSeconds(90);
  expect(polledCodes).toEqual([]);
  changeAppState('active');
  await advanceSeconds(90);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1' });

  statuses.A1 = 'pending';
  await advanceSeconds(2);
  statuses.A1 = 'open';
  await advanceSeconds(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A2' });
});

test('in the background, shows no code and sends no requests; when the user returns, shows a new code', async () => {
  const changeAppState = mockAppState();
  const { source, polledCodes } = createCodeSource();
  const { result, unmount } = renderHook(() => usePayCode(source, 'card'));
  await advanceSeconds(3);
  changeAppState('background');
  polledCodes.length = 0;
  await advanceSeconds(120);
  expect([result.current.text, polledCodes]).toEqual(['', []]);

  changeAppState('active');
  await advanceSeconds(0);
  expect(result.current.text).toBe('code A2');
  unmount();
  polledCodes.length = 0;
  await advanceSeconds(120);
  expect(polledCodes).toEqual([]);
});

test('a reply that never arrives does not stop the polling', async () => {
  const { source } = createCodeSource({ A1: 'ended' });
  const fetchPayment = jest
    .fn(async (codeNo: string): Promise<string | undefined> => codeNo)
    .mockReturnValueOnce(new Promise(() => {}));
  // The first request yields no code and does not reach the source's counter, so the code after
  // the tap is still A1.
  const requestCode = jest.fn(source.requestCode).mockResolvedValueOnce(undefined as never);
  const { result } = renderHook(() => usePayCode({ ...source, fetchPayment, requestCode }, 'card'));
  await advanceSeconds(0);
  expect(result.current.phase).toBe('failed');
  await act(() => result.current.replaceCode());
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1' });
  // Long enough for the hanging poll to be given up and the next one to be answered.
  await advanceSeconds(12);
  expect(result.current).toMatchObject({ phase: 'ended', text: '' });
});

test('notices a payment even if the browser always reports that it is offline', async () => {
  mockHost({ netState: async () => ({ isConnected: false }) });
  const { source } = createCodeSource({ A1: 'pending' });
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await advanceSeconds(2);
  expect(result.current.phase).toBe('pending');
});

test("polls with low priority, so that the driver's own requests go first if the network hangs", async () => {
  const { source } = createCodeSource();
  const backgroundFlags: boolean[] = [];
  // The flag is read during the call itself, and the comma expression then returns the code number
  // as usual.
  const fetchPayment = async (codeNo: string) => (backgroundFlags.push(isBackgroundTask()), codeNo);
  renderHook(() => usePayCode({ ...source, fetchPayment }, 'card'));
  await advanceSeconds(1);
  // One second is shorter than the pause between polls, so exactly one entry is expected.
  expect(backgroundFlags).toEqual([true]);
});

test('a pay code that is loading does not block the taps of a user who goes back several pages', () => {
  const checkEarlyTap = createTapGuard();
  const buttons = ['previous', 'next'].map(() => document.body.appendChild(document.createElement('b')));
  // Both taps use the same position and differ only in their target, like back buttons on
  // successive pages.
  const checkEarlyTapOn = (target: Element) => checkEarlyTap({ x: 30, y: 30, target });
  const { rerender } = render(<PayCodeView phase="asking" text="" onReplace={() => {}} />);
  checkEarlyTapOn(buttons[0]);
  buttons[0].remove();
  jest.advanceTimersByTime(500);
  rerender(<PayCodeView phase="failed" text="" onReplace={() => {}} />);
  jest.advanceTimersByTime(100);
  expect(checkEarlyTapOn(buttons[1])).toBe(false);
});
