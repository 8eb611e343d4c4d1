import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';

import { DateSheet } from './DateSheet';

test('when the user changes the year, the month and day wheels still show the selected date', async () => {
  const answer = jest.fn();
  render(<DateSheet format="yyyy-MM-dd" defaultTime="2026-12-31" minTime="2026-12-31" onClose={answer} />);
  const [year, month, day] = screen.UNSAFE_getAllByType(ScrollView);
  // Android can't scroll beyond the rows that are already laid out, and stops at the last of them.
  const rows = new Map([month, day].map((wheel) => [wheel.instance, { laidOut: 1, at: 0 }]));
  const row = year.props.snapToInterval;
  jest.spyOn(ScrollView.prototype, 'scrollTo').mockImplementation(function (this: ScrollView, to) {
    const wheel = rows.get(this);
    if (wheel && typeof to === 'object') wheel.at = Math.min(to.y! / row, wheel.laidOut - 1);
  });

  fireEvent.scroll(year, { nativeEvent: { contentOffset: { x: 0, y: row } } });
  await act(() => new Promise((done) => setTimeout(done, 200)));
  for (const [wheel, count] of [
    [month, 12],
    [day, 31],
  ] as const) {
    rows.get(wheel.instance)!.laidOut = count;
    fireEvent(wheel, 'contentSizeChange', 100, count * row);
  }
  expect([...rows.values()].map(({ at }) => at)).toEqual([11, 30]);
  fireEvent.press(screen.getByText('确定'));
  expect(answer).toHaveBeenCalledWith('2027-12-31');
});
