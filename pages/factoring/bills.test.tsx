/*
 * Renders the bill manager against a mocked platform and checks where a tap on each of its two
 * periods leads.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { FactoringBillManger } from './FactoringBillManger';

test('tapping a period opens the bills for its month, or does nothing if the platform has no bill for the period', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  mockPlatform({
    [paths.logisticsInsuranceApi.getBxCustomerByEnterpriseId]: { data: { code: 2 } },
    [paths.logisticsInsuranceApi.appCustomerBill]: {
      data: { thisBill: { month: '2026-12', totalAllAmount: 1500 }, nextBill: null },
    },
    [paths.lendiva.FincialEnums]: { data: [] },
    [paths.lendiva.RepayStatusEnum]: { data: [] },
    [lists.factoring.appPageCustomerBill.url]: { data: { list: [] } },
  });
  const { navigations } = renderPage(FactoringBillManger, {});
  await screen.findByText('2026年12月');
  // getByText throws if the text is absent, so this line checks the formatted total without an
  // expect.
  screen.getByText('1,500.00');
  // The period without a bill is tapped first: a navigation from it would add an entry to the
  // list, and the exact match below would fail.
  fireEvent.click(screen.getByText('下期账单'));
  fireEvent.click(screen.getByText('本期账单'));
  const monthPage = { routeName: 'FactoringMonthlyBillDetails', headTitle: '本期账单', month: '2026-12' };
  await waitFor(() => expect(navigations).toEqual([['goToNext', monthPage]]));
});
