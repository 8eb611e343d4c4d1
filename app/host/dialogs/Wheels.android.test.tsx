/*
 * Checks that wheels whose rows grow after a change of year end up at the right row, by imitating
 * how Android limits scrolling.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { DateSheet } from './DateSheet';

// The minimum leaves 2026 with one month and one day. In 2027 the same date sits at rows 11 and
// 30, which don't exist until the new rows are laid out.
test('when the user changes the year, the month and day wheels still show the selected date', async () => {
  const onClose = jest.fn();
  render(<DateSheet format="yyyy-MM-dd" defaultTime="2026-12-31" minTime="2026-12-31" onClose={onClose} />);
  const [year, month, day] = screen.UNSAFE_getAllByType(ScrollView);
  // Android can't scroll beyond the rows that are already laid out, and stops at the last of them.
  const wheelStates = new Map([month, day].map((wheel) => [wheel.instance, { rowCount: 1, index: 0 }]));
  const rowHeight = year.props.snapToInterval;
  jest.spyOn(ScrollView.prototype, 'scrollTo').mockImplementation(function (this: ScrollView, to) {
    const wheelState = wheelStates.get(this);
    if (wheelState && typeof to === 'object') wheelState.index = Math.min(to.y! / rowHeight, wheelState.rowCount - 1);
  });

  fireEvent.scroll(year, { nativeEvent: { contentOffset: { x: 0, y: rowHeight } } });
  // Longer than the 150 ms after which a wheel counts as stopped.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  for (const [wheel, count] of [
    [month, 12],
    [day, 31],
  ] as const) {
    // Must precede the event, whose handler scrolls again and is limited by this count.
    wheelStates.get(wheel.instance)!.rowCount = count;
    fireEvent(wheel, 'contentSizeChange', 100, count * rowHeight);
  }
  expect([...wheelStates.values()].map(({ index }) => index)).toEqual([11, 30]);
  fireEvent.press(screen.getByText('确定'));
  expect(onClose).toHaveBeenCalledWith('2027-12-31');
});
