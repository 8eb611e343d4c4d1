import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockPlatform, paths, renderPage } from '@/test';

import { ForwardingSource } from './ForwardingSource';

const otherSources = Array.from({ length: 50 }, (_, index) => ({ id: `other${index}`, driverLsPer: 1 }));
const params = {
  id: '7',
  title: '修改运价',
  freightConsignorPer: '350.00',
  driverJmPer: 300,
  driverLsPer: 310,
} as const;

test.each([
  ['the form first shows a price that a colleague has changed', { driverJmPer: 300, driverLsPer: 280 }, '280'],
  [
    "the new prices are saved even if a colleague has just switched to the consignor's price",
    { driverJmPer: '0.00', driverLsPer: '0.00' },
    undefined,
  ],
])('when a user saves new prices, %s', async (_, platformPrices, colleaguePrice) => {
  const { changes } = mockPlatform({
    [lists.supply.pageCyOrderSource.url]: ({ pageNo }) => ({
      data: { list: Number(pageNo) === 1 ? otherSources : [{ id: '7', ...platformPrices }] },
    }),
    [paths.supply.updateDriverPer]: {},
  });
  const { toasts } = renderPage(ForwardingSource, params);
  fireEvent.change(screen.getByLabelText('加盟车'), { target: { value: '320' } });
  fireEvent.click(screen.getByText('确定'));
  if (colleaguePrice) {
    await screen.findByText('运价已更新，请重新核对');
    screen.getByDisplayValue(colleaguePrice);
    expect(changes).toEqual([]);
    // The user may want to restore the price that the colleague has changed.
    fireEvent.change(screen.getByLabelText('临时车'), { target: { value: '310' } });
    fireEvent.click(screen.getAllByText('确定').at(-1)!);
    await waitFor(() => expect(screen.queryByText('运价已更新，请重新核对')).toBeNull());
    fireEvent.click(screen.getByText('确定'));
  }
  await waitFor(() => expect(toasts).toEqual(['修改成功']));
  const sentFields = { id: '7', driverJmPer: '320', driverLsPer: '310', driverOriginalPer: '' };
  expect(changes).toEqual([[paths.supply.updateDriverPer, sentFields]]);
});

test("discards the company's own prices if the user switches to the consignor's price", async () => {
  const { changes } = mockPlatform({ [paths.supply.updateDriverPer]: {} });
  renderPage(ForwardingSource, params);
  fireEvent.click(screen.getByText('原价转发'));
  screen.getByText('350.00');
  fireEvent.click(screen.getByText('确定'));
  const sentFields = { id: '7', driverJmPer: '', driverLsPer: '', driverOriginalPer: '350.00' };
  await waitFor(() => expect(changes).toEqual([[paths.supply.updateDriverPer, sentFields]]));
});
