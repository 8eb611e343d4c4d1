/*
 * Opens a filter on each listed page and presses the phone's back button, expecting the filter to
 * go and the page to stay.
 */
import { act, screen } from '@testing-library/react-native';

import { pressBackKey } from '@/app/host';
import type { AccountName } from '@/sandbox/accounts';
import { openApp, openRoute, tap } from '@/test/phone/app';
import { routeSampleOf } from '@/test/phone/routeSamples';

const filterButtons: [AccountName, Record<string, string>][] = [
  ['driver', { DriverSourceMain: '筛选', OliCardTransactionsRecord: '全部', OilDriverShellCardRecord: '筛选' }],
  ['enterprise', { CarManagerMain: '分组', CarMonitorTab: '车辆状态', SupplySharingServiceChargeSettle: '筛选' }],
];

test.each(filterButtons)(
  'the back button closes an open filter before it closes the page (pages of the %s account)',
  async (account, buttons) => {
    await openApp(account);
    const failedPages: string[] = [];
    for (const [name, button] of Object.entries(buttons)) {
      await openRoute(name, routeSampleOf(name).params);
      await tap(button);
      screen.getByLabelText(/^关闭/);
      await act(async () => pressBackKey());
      // The page fails if the filter's close label is still there, or if its filter button has
      // vanished, which means that the page was closed too. Collecting the names lets one run
      // report several pages.
      if (screen.queryByLabelText(/^关闭/) || !screen.queryAllByText(button).length) failedPages.push(name);
    }
    expect(failedPages).toEqual([]);
  },
);
