import { act, render, renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { createTapGuard } from '@/app/host';
import { isInBackground } from '@/app/navigation';

import { PayCodeView, usePayCode } from './';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/**
 * Simulates a platform that issues the codes A1, A2 and so on, and reports the state that the test has set for each
 * code.
 */
function codes(standings: Record<string, 'open' | 'booked' | 'ended' | 'replace'> = {}) {
  let issued = 0;
  const asked: string[] = [];
  const source = {
    requestCode: async () => ({ text: `code A${++issued}`, codeNo: `A${issued}` }),
    fetchPayment: async (no: string) => {
      asked.push(no);
      return no;
    },
    handlePayment: (no: string) => standings[no] ?? 'open',
  };
  return { source, asked, standings };
}

test('replaces a code after a minute, and still polls the previous one for a while', async () => {
  const { source, asked, standings } = codes();
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await pass(0);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1', seconds: 59 });
  await pass(59);
  expect(result.current).toMatchObject({ text: 'code A1', seconds: 0 });
  await pass(1);
  expect(result.current).toMatchObject({ text: 'code A2', seconds: 59 });

  standings.A1 = 'booked'; // scanned in its last second
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'booked', text: '' });
  asked.length = 0;
  await pass(90); // a slow payment is neither forgotten nor covered by a new code
  expect(new Set(asked)).toEqual(new Set(['A1']));
  standings.A1 = 'replace';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
});

test('finds a payment with any of the earlier codes; if that payment has already ended, the newest code stays', async () => {
  const { source, standings } = codes();
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await pass(0);
  await act(() => result.current.replaceCode());
  await act(() => result.current.replaceCode());
  standings.A2 = 'replace';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
  standings.A1 = 'booked';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'booked', text: '' });
});

test('follows a payment to its end, no matter how many codes are issued after it', async () => {
  const { source, standings } = codes({ A1: 'booked' });
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await pass(0);
  standings.A1 = 'open'; // the platform no longer reports the payment
  await pass(2);
  for (let taps = 0; taps < 5; taps++) await act(() => result.current.replaceCode());
  standings.A7 = 'booked';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'booked', bookedCodeNo: 'A7' });
  standings.A1 = 'ended';
  await pass(2);
  expect(result.current.phase).toBe('ended');
});

test.each([
  ['keeps polling a replaced code while no replies arrive', undefined, 'booked'],
  ['stops polling a replaced code after several replies without data', null, 'shown'],
])('%s', async (_, noNews, phase) => {
  const { source, standings } = codes();
  let isAnswered = true;
  const ask = async (no: string) => (isAnswered ? no : noNews);
  const { result } = renderHook(() => usePayCode({ ...source, fetchPayment: ask }, 'card'));
  await pass(59);
  isAnswered = false;
  await pass(60);
  standings.A1 = 'booked';
  isAnswered = true;
  await pass(3);
  expect(result.current.phase).toBe(phase);
});

/** Lets a test send the app to the background and back. */
function phone() {
  const listener = { change: (_: AppStateStatus) => {} };
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, change) => {
    listener.change = change;
    return { remove: () => {} };
  });
  return (state: AppStateStatus) => act(() => listener.change(state));
}

test('with `staysValid`, a code is not replaced until its payment has ended', async () => {
  const change = phone();
  const { source, asked, standings } = codes();
  const { result } = renderHook(() => usePayCode({ ...source, staysValid: true }, 'card'));
  await pass(90);
  change('background');
  asked.length = 0;
  await pass(90);
  expect(asked).toEqual([]);
  change('active');
  await pass(90);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1' });

  standings.A1 = 'booked';
  await pass(2);
  standings.A1 = 'open';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A2' });
});

test('in the background, shows no code and sends no requests; when the user returns, shows a new code', async () => {
  const change = phone();
  const { source, asked } = codes();
  const { result, unmount } = renderHook(() => usePayCode(source, 'card'));
  await pass(3);
  change('background');
  asked.length = 0;
  await pass(120);
  expect([result.current.text, asked]).toEqual(['', []]);

  change('active');
  await pass(0);
  expect(result.current.text).toBe('code A2');
  unmount();
  asked.length = 0;
  await pass(120);
  expect(asked).toEqual([]);
});

test('a reply that never arrives does not stop the polling', async () => {
  const { source } = codes({ A1: 'ended' });
  const ask = jest.fn(async (no: string): Promise<string | undefined> => no).mockReturnValueOnce(new Promise(() => {}));
  const issue = jest.fn(source.requestCode).mockResolvedValueOnce(undefined as never);
  const { result } = renderHook(() => usePayCode({ ...source, fetchPayment: ask, requestCode: issue }, 'card'));
  await pass(0);
  expect(result.current.phase).toBe('failed');
  await act(() => result.current.replaceCode());
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1' });
  await pass(12);
  expect(result.current).toMatchObject({ phase: 'ended', text: '' });
});

test("polls with low priority, so that the driver's own requests go first if the network hangs", async () => {
  const { source } = codes();
  const givesWay: boolean[] = [];
  const ask = async (no: string) => (givesWay.push(isInBackground()), no);
  renderHook(() => usePayCode({ ...source, fetchPayment: ask }, 'card'));
  await pass(1);
  expect(givesWay).toEqual([true]);
});

test('a pay code that is loading does not block the taps of a user who goes back several pages', () => {
  const isBlind = createTapGuard();
  const keys = ['former', 'next'].map(() => document.body.appendChild(document.createElement('b')));
  const tapBack = (met: Element) => isBlind({ x: 30, y: 30, target: met });
  const { rerender } = render(<PayCodeView phase="asking" text="" onReplace={() => {}} />);
  tapBack(keys[0]);
  keys[0].remove();
  jest.advanceTimersByTime(500);
  rerender(<PayCodeView phase="failed" text="" onReplace={() => {}} />);
  jest.advanceTimersByTime(100);
  expect(tapBack(keys[1])).toBe(false);
});
