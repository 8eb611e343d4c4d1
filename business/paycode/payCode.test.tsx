import { act, render, renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { tapGuard } from '@/app/host';
import { isUnattended } from '@/app/navigation';

import { PayCodeView, usePayCode } from './';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** A platform that numbers its codes A1, A2 ... and says of each what the test has put down for it. */
function codes(standings: Record<string, 'open' | 'booked' | 'ended' | 'replace'> = {}) {
  let issued = 0;
  const asked: string[] = [];
  const source = {
    issue: async () => ({ text: `code A${++issued}`, no: `A${issued}` }),
    ask: async (no: string) => {
      asked.push(no);
      return no;
    },
    take: (no: string) => standings[no] ?? 'open',
  };
  return { source, asked, standings };
}

test('a code is replaced after a minute, and the one before is still asked about for a while', async () => {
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
  await pass(90); // a payment that takes long is neither forgotten nor covered by another code
  expect(new Set(asked)).toEqual(new Set(['A1']));
  standings.A1 = 'replace';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
});

test('a code that was scanned while the driver asked for others is found; the newest one stays', async () => {
  const { source, standings } = codes();
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await pass(0);
  await act(() => result.current.renew());
  await act(() => result.current.renew());
  standings.A2 = 'replace';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A3' });
  standings.A1 = 'booked';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'booked', text: '' });
});

test('what a station has booked is followed to its end, however many codes come after it', async () => {
  const { source, standings } = codes({ A1: 'booked' });
  const { result } = renderHook(() => usePayCode(source, 'card'));
  await pass(0);
  standings.A1 = 'open'; // the platform no longer says so
  await pass(2);
  for (let taps = 0; taps < 5; taps++) await act(() => result.current.renew());
  standings.A7 = 'booked';
  await pass(2);
  expect(result.current).toMatchObject({ phase: 'booked', no: 'A7' });
  standings.A1 = 'ended';
  await pass(2);
  expect(result.current.phase).toBe('ended');
});

test.each([
  ['lost answers do not give up a code that was replaced', undefined, 'booked'],
  ['refusals do', null, 'shown'],
])('%s', async (_, noNews, phase) => {
  const { source, standings } = codes();
  let isAnswered = true;
  const ask = async (no: string) => (isAnswered ? no : noNews);
  const { result } = renderHook(() => usePayCode({ ...source, ask }, 'card'));
  await pass(59);
  isAnswered = false;
  await pass(60);
  standings.A1 = 'booked';
  isAnswered = true;
  await pass(3);
  expect(result.current.phase).toBe(phase);
});

/** Lets a test put the app aside and take it up again. */
function phone() {
  const listener = { change: (_: AppStateStatus) => {} };
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, change) => {
    listener.change = change;
    return { remove: () => {} };
  });
  return (state: AppStateStatus) => act(() => listener.change(state));
}

test('a code that lasts is replaced by its payment alone', async () => {
  const change = phone();
  const { source, asked, standings } = codes();
  const { result } = renderHook(() => usePayCode({ ...source, lasts: true }, 'card'));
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

test('without the user looking nothing is shown or asked; back again there is a new code', async () => {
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

test('an answer that never comes costs no payment: the questions go on, and a missing code can be asked for again', async () => {
  const { source } = codes({ A1: 'ended' });
  const ask = jest.fn(async (no: string): Promise<string | undefined> => no).mockReturnValueOnce(new Promise(() => {}));
  const issue = jest.fn(source.issue).mockResolvedValueOnce(undefined as never);
  const { result } = renderHook(() => usePayCode({ ...source, ask, issue }, 'card'));
  await pass(0);
  expect(result.current.phase).toBe('failed');
  await act(() => result.current.renew());
  expect(result.current).toMatchObject({ phase: 'shown', text: 'code A1' });
  await pass(12);
  expect(result.current).toMatchObject({ phase: 'ended', text: '' });
});

test('where the network hangs, the questions about a code give way to what the driver sends', async () => {
  const { source } = codes();
  const givesWay: boolean[] = [];
  const ask = async (no: string) => (givesWay.push(isUnattended()), no);
  renderHook(() => usePayCode({ ...source, ask }, 'card'));
  await pass(1);
  expect(givesWay).toEqual([true]);
});

test('who goes back some pages is not held up by what comes in place of a code meanwhile', () => {
  const isBlind = tapGuard();
  const keys = ['former', 'next'].map(() => document.body.appendChild(document.createElement('b')));
  const tapBack = (met: Element) => isBlind({ x: 30, y: 30, met });
  const { rerender } = render(<PayCodeView phase="asking" text="" onRenew={() => {}} />);
  tapBack(keys[0]);
  keys[0].remove();
  jest.advanceTimersByTime(500);
  rerender(<PayCodeView phase="failed" text="" onRenew={() => {}} />);
  jest.advanceTimersByTime(100);
  expect(tapBack(keys[1])).toBe(false);
});
