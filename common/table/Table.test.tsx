import { fireEvent, render, screen } from '@testing-library/react';

import { Table, TableColumn } from './Table';

test('shows the first hundred rows of a long ranking, and more on request', () => {
  const renderTable = (place: string, length: number) => (
    <Table headData={[{ name: '装货地' }]} list={Array.from({ length }, () => place)}>
      {(value) => <TableColumn value={value} />}
    </Table>
  );
  const { rerender } = render(renderTable('大理', 250));
  const getRowCountAndLastRank = (place: string) => [
    screen.queryAllByText(place).length,
    screen.queryAllByText(/^\d+$/).at(-1)?.textContent,
  ];
  const loadMore = () => fireEvent.click(screen.getByText('加载更多'));
  expect(getRowCountAndLastRank('大理')).toEqual([100, '100']);
  loadMore();
  expect(getRowCountAndLastRank('大理')).toEqual([200, '200']);

  // The ranking was refreshed, which keeps the extra rows.
  rerender(renderTable('曲靖', 250));
  expect(getRowCountAndLastRank('曲靖')).toEqual([200, '200']);
  loadMore();
  expect(getRowCountAndLastRank('曲靖')).toEqual([250, '250']);
  expect(screen.queryByText('加载更多')).toBeNull();

  // The list is empty while another ranking is loading. The new ranking starts with a hundred rows.
  rerender(renderTable('', 0));
  rerender(renderTable('玉溪', 101));
  expect(getRowCountAndLastRank('玉溪')).toEqual([100, '100']);
});
