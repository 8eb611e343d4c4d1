import { fireEvent, render, screen } from '@testing-library/react';

import { Table, TableColumn } from './Table';

test('shows the first hundred rows of a long ranking, and more on request', () => {
  const table = (place: string, length: number) => (
    <Table headData={[{ name: '装货地' }]} list={Array.from({ length }, () => place)}>
      {(value) => <TableColumn value={value} />}
    </Table>
  );
  const { rerender } = render(table('大理', 250));
  const shown = (place: string) => [
    screen.queryAllByText(place).length,
    screen.queryAllByText(/^\d+$/).at(-1)?.textContent,
  ];
  const more = () => fireEvent.click(screen.getByText('加载更多'));
  expect(shown('大理')).toEqual([100, '100']);
  more();
  expect(shown('大理')).toEqual([200, '200']);

  // The ranking was refreshed, which keeps the extra rows.
  rerender(table('曲靖', 250));
  expect(shown('曲靖')).toEqual([200, '200']);
  more();
  expect(shown('曲靖')).toEqual([250, '250']);
  expect(screen.queryByText('加载更多')).toBeNull();

  // The list is empty while another ranking is loading. The new ranking starts with a hundred rows.
  rerender(table('', 0));
  rerender(table('玉溪', 101));
  expect(shown('玉溪')).toEqual([100, '100']);
});
