/*
 * Drives the dialogs through the public functions of the host, with `HostLayer` rendered in a
 * simulated browser page. A test opens a dialog, acts on the visible texts as a user would, and
 * then checks the returned promise or the recorded callbacks. The date picker cases cover limits,
 * formats and the timing of two wheels that move together. The address map tests hold back replies
 * of a mocked host to control their order.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import {
  BridgeManager,
  DataModule,
  handleNativeEventEmitter,
  HostLayer,
  mockHost,
  type Place,
  type SelectDateOptions,
  showWheelPicker,
  WindowModule,
} from '..';

/**
 * Given up front, because `SafeAreaProvider` renders its children only once it knows the insets.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const renderLayer = () =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <HostLayer />
    </SafeAreaProvider>,
  );
/**
 * The callback's result is stored instead of returned to `act`. Otherwise `act` would wait for the
 * promise of a picker, which settles only after later taps.
 */
function runInAct<Result>(callback: () => Result) {
  let result: Result;
  act(() => void (result = callback()));
  return result!;
}
const tap = async (text: string) => fireEvent.click(await screen.findByText(text));

const maxInNextYear = { defaultTime: '2026-12-31', maxTime: '2027-02-10' };

// `taps` lists the labels to tap before 确定. `expected` is `undefined` for a cancelled picker.
test.each<[what: string, options: Partial<SelectDateOptions>, taps: string[], expected: string | undefined]>([
  [
    'returns the time that it was opened with, if the user changes nothing',
    { defaultTime: '2026-12-23 08:05:09' },
    [],
    '2026-12-23 08:05:09',
  ],
  [
    'removes the parts of a time that the format does not contain',
    { format: 'yyyy-MM', defaultTime: '2026-12-23 08:05' },
    [],
    '2026-12',
  ],
  [
    'starts at 00:00 if it was opened with a date only',
    { format: 'yyyy-MM-dd HH:mm', defaultTime: '2026-12-23' },
    [],
    '2026-12-23 00:00',
  ],
  [
    'picks a time of day, and ignores the date of the maximum',
    { format: 'HH:mm', defaultTime: '08:00', maxTime: '2020-01-01 18:00' },
    ['18时'],
    '18:00',
  ],
  [
    'allows times until the end of the day if the maximum has no time',
    { defaultTime: '2026-12-23 23:59:30', maxTime: '2026-12-23' },
    [],
    '2026-12-23 23:59:30',
  ],
  [
    'returns the maximum instead of a later time',
    { format: 'yyyy-MM-dd', defaultTime: '2027', maxTime: '2026-12-23' },
    [],
    '2026-12-23',
  ],
  [
    'returns the minimum instead of an earlier time',
    { format: 'yyyy-MM-dd', defaultTime: '2026-12-01', minTime: '2026-12-23' },
    [],
    '2026-12-23',
  ],
  [
    'moves the 31st to the last day if the chosen month is shorter',
    { format: 'yyyy-MM-dd', defaultTime: '2026-01-31' },
    ['02月'],
    '2026-02-28',
  ],
  [
    'respects the maximum after the year has changed',
    { format: 'yyyy-MM-dd', ...maxInNextYear },
    ['2027年', '02月'],
    '2027-02-10',
  ],
  ['returns nothing if the user cancels', { defaultTime: '2026-12-23' }, ['取消'], undefined],
])('the date picker %s', async (_, options, taps, expected) => {
  renderLayer();
  // `options` comes last, so that a case can replace the default format.
  const pickerOptions = { format: 'yyyy-MM-dd HH:mm:ss', title: '时间选择', ...options } as const;
  const result = runInAct(() => DataModule.selectDate(pickerOptions));
  for (const text of taps) await tap(text);
  // A case that taps 取消 has already closed the picker, so there is no button left to press.
  if (!taps.includes('取消')) await tap('确定');
  expect(await result).toBe(expected);
  await waitFor(() => expect(screen.queryByText('时间选择')).toBeNull());
});

// A number is a pause in milliseconds. The pauses of 60 and 100 are shorter than the 150 ms a
// wheel needs to count as stopped, so the wheels overlap. For example, in the second case the day
// stops at about 150 ms, but the month was turned again at 100 and stops at about 250. Only then
// may the positions be reported.
test.each<[what: string, moves: (['turn' | 'tap', string] | number)[]]>([
  ['the user quickly scrolls one after the other', [['turn', '10月'], 60, ['turn', '26日']]],
  [
    'the user scrolls both at once, and the month stops last',
    [['turn', '11月'], ['turn', '26日'], 100, ['turn', '10月']],
  ],
  [
    'the user scrolls both at once, and the day stops last',
    [['turn', '10月'], ['turn', '20日'], 100, ['turn', '26日']],
  ],
  [
    'the user taps a day while the month is still scrolling',
    [['turn', '11月'], 60, ['tap', '26日'], 60, ['turn', '10月']],
  ],
])('the date picker keeps both the chosen month and the chosen day: %s', async (_, moves) => {
  renderLayer();
  const result = runInAct(() => DataModule.selectDate({ format: 'yyyy-MM-dd', defaultTime: '2026-12-05' }));
  // Goes from a row to the container of the rows, and from there to the element that scrolls.
  const findWheel = async (text: string) => (await screen.findByText(text)).parentElement!.parentElement!;
  const [month, day] = [await findWheel('10月'), await findWheel('26日')];
  // Read from the page, because the row height depends on the screen width.
  const rowHeight = parseFloat(getComputedStyle(screen.getByText('10月')).height);
  // Wait in small steps, because nothing re-renders until a call to `act` has ended.
  async function wait(ms: number) {
    const endTime = Date.now() + ms;
    while (Date.now() < endTime) await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  }
  for (const move of moves) {
    if (typeof move === 'number') await wait(move);
    else if (move[0] === 'tap') {
      // A tap reports the positions only if no column is scrolling. If it reported them too early,
      // the month wheel could be moved under the user's finger.
      const { scrollTop } = month;
      await tap(move[1]);
      expect(month.scrollTop).toBe(scrollTop);
    } else {
      const wheel = move[1].endsWith('月') ? month : day;
      // Rows count from 0 and labels from 1, so 10月 is at 9 row heights.
      fireEvent.scroll(wheel, { target: { scrollTop: (parseInt(move[1]) - 1) * rowHeight } });
    }
  }
  // Long enough for the stop timers to fire and the wheels to render their final positions.
  await wait(500);
  expect([month.scrollTop, day.scrollTop]).toEqual([9 * rowHeight, 25 * rowHeight]);
  await tap('确定');
  expect(await result).toBe('2026-10-26');
});

test('does not offer days after the maximum', async () => {
  renderLayer();
  runInAct(() => DataModule.selectDate({ format: 'yyyy-MM-dd', defaultTime: '2026-12-01', maxTime: '2026-12-23' }));
  // Waits for the picker first. Otherwise the checks for absent labels would also pass on an empty
  // page.
  expect(await screen.findByText('23日')).toBeTruthy();
  expect(screen.queryByText('24日')).toBeNull();
  expect(screen.queryByText('2027年')).toBeNull();
  await tap('取消');
});

test('the wheel picker reports the selected texts and their positions, and 确定 cancels it if there are no rows', async () => {
  renderLayer();
  // Shared by the three callbacks, so the final check covers their order too.
  const calls: unknown[] = [];
  const callbacks = {
    onSelect: (texts: string[]) => calls.push(texts),
    onConfirm: (...selection: unknown[]) => calls.push(selection),
    onCancel: () => calls.push('cancelled'),
  };
  // Opens at positions 1 and 0, because 未知 is not in its column and falls back to the first label.
  // The tap on 不含税 then makes them 1 and 1.
  runInAct(() =>
    showWheelPicker({
      ...callbacks,
      columns: [
        ['元/吨', '元/车'],
        ['含税', '不含税'],
      ],
      selectedTexts: ['元/车', '未知'],
    }),
  );
  await tap('不含税');
  await tap('确定');
  // With an empty column, `confirm` in `WheelSheet` calls `onCancel` instead of `onConfirm`.
  runInAct(() => showWheelPicker({ ...callbacks, columns: [[]] }));
  await tap('确定');
  expect(calls).toEqual([
    ['元/车', '不含税'],
    [
      ['元/车', '不含税'],
      [1, 1],
    ],
    'cancelled',
  ]);
});

test("after a search on the address map, a late reply for the map's first position changes nothing", async () => {
  renderLayer();
  const placeNames: unknown[] = [];
  const subscription = handleNativeEventEmitter('map_position', ({ name }) => placeNames.push(name));
  // Replaced by the resolver of the pending request, so the test decides when the reply arrives.
  let sendNearbyPlaces = (_: Place[]) => {};
  const createPlaces = (name: string) => [{ name, latitude: 25, longitude: 102 } as Place];
  mockHost({
    places: {
      findNearby: () => new Promise<Place[]>((resolve) => (sendNearbyPlaces = resolve)),
      search: async ({ keyword }) => createPlaces(keyword),
    },
  });
  runInAct(() => void BridgeManager.startRouteActivity('map?lat=24&lon=101'));
  const field = await screen.findByPlaceholderText('搜索地点');
  fireEvent.change(field, { target: { value: '昆明站' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  await screen.findByText('昆明站');
  // Answers the first request only after the search result is on screen. The place sent by 确定 must
  // still be 昆明站.
  await act(async () => sendNearbyPlaces(createPlaces('大理站')));
  await tap('确定');
  await waitFor(() => expect(placeNames).toEqual(['昆明站']));
  subscription.remove();
});

test('after a tap on the address map, 确定 does not return the previous place', async () => {
  renderLayer();
  const placeNames: unknown[] = [];
  const subscription = handleNativeEventEmitter('map_position', ({ name }) => placeNames.push(name));
  // Holds the unanswered requests, oldest first. `sendReply` removes the one it answers, so a
  // length of 1 after the tap on the map means that a new request has arrived.
  const resolvers: ((places: Place[]) => void)[] = [];
  const sendReply = (name: string) =>
    act(async () => resolvers.shift()!([{ name, latitude: 25, longitude: 102 } as Place]));
  mockHost({ places: { findNearby: () => new Promise<Place[]>((resolve) => resolvers.push(resolve)) } });
  runInAct(() => void BridgeManager.startRouteActivity('map?lat=24&lon=101'));
  await waitFor(() => expect(resolvers).toHaveLength(1));
  await sendReply('大理站');
  await waitFor(() => expect(document.querySelector('.leaflet-pane')).toBeTruthy());
  fireEvent.click(document.querySelector('.map')!);
  await waitFor(() => expect(resolvers).toHaveLength(1));
  // Pressed while the reply for the tapped position is pending. If this sent 大理站, the final list
  // would contain it.
  await tap('确定');
  await sendReply('昆明站');
  await tap('确定');
  await waitFor(() => expect(placeNames).toEqual(['昆明站']));
  subscription.remove();
});

test('opens and closes the message box and the loading overlay', async () => {
  renderLayer();
  const onPress = jest.fn();
  runInAct(() => WindowModule.showWindow({ content: '请手动拨打', onlyRightBtn: '1' }, onPress));
  runInAct(() => WindowModule.showLoading());
  // Opened twice and dismissed twice before the overlay is expected to be gone.
  runInAct(() => WindowModule.showLoading());
  expect(await screen.findByLabelText('加载中')).toBeTruthy();
  runInAct(() => WindowModule.dismissLoading());
  runInAct(() => WindowModule.dismissLoading());
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  await tap('确定');
  // One call with the argument 1, so neither the overlay nor its dismissal triggered the callback.
  expect(onPress.mock.calls).toEqual([[1]]);
  expect(screen.queryByText('请手动拨打')).toBeNull();
});
