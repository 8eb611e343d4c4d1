/*
 * Tests how prices are checked against the platform before they are sent, both when a source is
 * forwarded and when its prices are changed later. Each test renders the page on a mocked
 * platform, works it through labels and texts, and compares the recorded saves in `changes` with
 * the expected fields. Queries do not appear in `changes`, so an empty list means that nothing was
 * saved.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockPlatform, paths, renderPage } from '@/test';

import { ForwardingSource } from './ForwardingSource';

/**
 * These 50 rows fill the first page of the list, whose page size is 50, and none has the ID 7. The
 * page must therefore go on to page 2 to find its source.
 */
const otherSources = Array.from({ length: 50 }, (_, index) => ({ id: `other${index}`, driverLsPer: 1 }));
const params = {
  id: '7',
  title: '修改运价',
  freightConsignorPer: '350.00',
  driverJmPer: 300,
  driverLsPer: 310,
} as const;

// In the first case the platform has 280 where the form opened with 310, so the user must check
// it. In the second, "0.00" counts as no price: the form keeps its own values and saves them
// without a dialog.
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
  // Only this price is edited. The other one stays at 310, which is why the colleague's 280 may
  // replace it.
  fireEvent.change(screen.getByLabelText('加盟车'), { target: { value: '320' } });
  fireEvent.click(screen.getByText('确定'));
  if (colleaguePrice) {
    await screen.findByText('运价已更新，请重新核对');
    screen.getByDisplayValue(colleaguePrice);
    expect(changes).toEqual([]);
    // The user may want to restore the price that the colleague has changed.
    fireEvent.change(screen.getByLabelText('临时车'), { target: { value: '310' } });
    // The dialog's button has the same text as the submit button behind it, and the last match is
    // the dialog's. `getByText` throws on two matches, so the dialog must be gone before the next
    // click.
    fireEvent.click(screen.getAllByText('确定').at(-1)!);
    await waitFor(() => expect(screen.queryByText('运价已更新，请重新核对')).toBeNull());
    fireEvent.click(screen.getByText('确定'));
  }
  await waitFor(() => expect(toasts).toEqual(['修改成功']));
  const sentFields = { id: '7', driverJmPer: '320', driverLsPer: '310', driverOriginalPer: '' };
  expect(changes).toEqual([[paths.supply.updateDriverPer, sentFields]]);
});

// The title opens the form with its own prices, 300 and 310, which must be sent as empty strings
// after the switch. The platform's 350 equals the form's "350.00" as a number, so no dialog comes
// up.
test("discards the company's own prices if the user switches to the consignor's price", async () => {
  const { changes } = mockPlatform({
    [lists.supply.pageCyOrderSource.url]: { data: { list: [{ id: '7', freightConsignorPer: 350 }] } },
    [paths.supply.updateDriverPer]: {},
  });
  renderPage(ForwardingSource, params);
  fireEvent.click(screen.getByText('原价转发'));
  screen.getByText('350.00');
  fireEvent.click(screen.getByText('确定'));
  const sentFields = { id: '7', driverJmPer: '', driverLsPer: '', driverOriginalPer: '350.00' };
  await waitFor(() => expect(changes).toEqual([[paths.supply.updateDriverPer, sentFields]]));
});

describe("forwarding at the consignor's price", () => {
  const sourcePath = paths.supply.queryOrderSourceDetailById;
  const source = { id: '7', pricingType: 1, freightConsignorPer: 118, freightUnit: { code: 'ton', name: '吨' } };
  // The async `act` lets the mocked replies and the resulting state updates settle before the test
  // goes on.
  const clickAndWait = (text: string) => act(async () => void fireEvent.click(screen.getAllByText(text).at(-1)!));
  function openPage(sourceReply: object) {
    const { changes } = mockPlatform({ [sourcePath]: sourceReply, [paths.supply.forwardSources]: {} });
    const price = { freightConsignorPer: '118.00', freightUnit: '吨' };
    const { toasts } = renderPage(ForwardingSource, { id: '7', title: '转发货源', ...price });
    return { toasts, getSentPrices: () => changes.map(([, fields]) => fields?.driverOriginalPer) };
  }

  test.each([
    ['is the same', source],
    ['has a unit without a name', { ...source, freightUnit: { code: 'ton' } }],
    ['is missing in the reply', { id: '7', pricingType: 1 }],
  ])('forwards the source at once if the price %s', async (_, currentSource) => {
    const { getSentPrices } = openPage({ data: currentSource });
    await clickAndWait('确定');
    expect(getSentPrices()).toEqual(['118.00']);
  });

  // In the last case the reply still contains the price 118 and only `pricingType` differs, yet an
  // empty price has to be sent.
  test.each([
    ['price', { freightConsignorPer: 100 }, '100元/吨', 100],
    ['unit', { freightUnit: { code: 'Trip', name: '车' } }, '118元/车', 118],
    ['price, which is now agreed by phone', { pricingType: 2 }, '电话议价', ''],
  ])('first shows a changed %s', async (_, changedFields, priceText, sentPrice) => {
    const { getSentPrices } = openPage({ data: { ...source, ...changedFields } });
    await clickAndWait('确定');
    screen.getByText(`原价已变更为${priceText}，请重新核对`);
    expect(getSentPrices()).toEqual([]);
    await clickAndWait('确定'); // closes the dialog
    expect(screen.getByText('全部车').parentElement?.textContent).toBe(`全部车${priceText}`);
    await clickAndWait('确定');
    expect(getSentPrices()).toEqual([sentPrice]);
  });

  test.each([
    ['refused', { success: false, msg: '货源已取消' }, '货源已取消'],
    ['lost', new Error('Network Error'), '网络异常，请稍后重试'],
  ])('forwards nothing if the request for the price is %s', async (_, reply, toast) => {
    const { toasts, getSentPrices } = openPage(reply);
    await clickAndWait('确定');
    // Comparing sets leaves open how often the same toast is shown.
    expect(new Set(toasts)).toEqual(new Set([toast]));
    expect(getSentPrices()).toEqual([]);
  });
});
