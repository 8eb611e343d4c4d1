import type { AccountName } from '@/sandbox/accounts';
import { startSandbox } from '@/sandbox/index';

import { builtAppFolder, journey } from './journey';
import { openUserPhone } from './userPhone';

jest.setTimeout(240_000);

/**
 * Pages that show something depending on a number, such as the code of a state. They must look the same if the platform
 * sends this number as a string.
 */
const pagesByAccount: [AccountName, string[]][] = [
  [
    'enterprise',
    [
      ...['SupplySharingMain', 'CarDispatchMain', 'DispatchOrderDetail', 'TransportOrderMain', 'ModifyFreight'],
      ...['TransportUpdate', 'CarManagerCarManagement', 'VehOilDetail', 'MessageCenter', 'ToDoCenterList'],
      ...['OilPlatformWriteOffRecordEnterprise', 'FactoringBillManger'],
    ],
  ],
  ['station', ['WriteOffDetails']],
  [
    'driver',
    [
      'DriverWayOrder',
      'DriverOrderDetail',
      'DriverSourceDetail',
      'ReceiptEdit',
      'DriverAddOilReport',
      'RepairMoreStation',
    ],
  ],
  ['owner', ['SupplySharingMyPublishEnt', 'SupplySharingSourceWaybillOrder', 'SupplySharingFreightDetailList']],
  ['carOwner', ['CarOrderDetail', 'OwnerCarDetail', 'CarOwnerTruckList']],
  ['insurer', ['QuotationDetail', 'InsuranceDetail']],
  ['repairStation', ['RepairWriteOffDetail']],
];

/**
 * The two sandboxes didn't start in the same second, so the times of their records differ, and sometimes also the
 * dates.
 */
const timePattern = /\d+月\d+日|(\d{4}-)?\d\d[-/]\d\d|\d\d:\d\d(:\d\d)?/g;
const toLinesWithoutTimes = (text: string) => text.replace(timePattern, '--').split('\n');

journey('pages look the same if the platform sends numbers as strings', async ({ page, sandbox }) => {
  const stringSandbox = await startSandbox({ dist: builtAppFolder, numbersAsStrings: true });

  async function comparePages([account, routeNames]: (typeof pagesByAccount)[number]) {
    const phones = await Promise.all([sandbox, stringSandbox].map(({ url }) => openUserPhone(page, url, account)));
    const [numberPhone, stringPhone] = phones;
    const readScreens = () =>
      Promise.all(phones.map(async (phone) => toLinesWithoutTimes(await phone.userPage.locator('body').innerText())));

    async function compareScreens() {
      // Data that arrives late may have reached only one of the two phones.
      for (let triesLeft = 20; triesLeft; triesLeft--) {
        const [numberScreen, stringScreen] = await readScreens();
        if (numberScreen.join() === stringScreen.join()) return;
        await page.waitForTimeout(250);
      }
      const [numberScreen, stringScreen] = await readScreens();
      expect(stringScreen).toEqual(numberScreen);
    }
    await Promise.all(phones.map(({ waitForStart }) => waitForStart()));
    // Compare the home page, too.
    await compareScreens();
    for (const routeName of routeNames)
      await numberPhone.visitPage(routeName, () => stringPhone.visitPage(routeName, compareScreens));
    await Promise.all(phones.map(({ close }) => close()));
  }
  const compareAll = async (entries: typeof pagesByAccount) => {
    for (const entry of entries) await comparePages(entry);
  };
  try {
    await Promise.all([compareAll(pagesByAccount.slice(0, 2)), compareAll(pagesByAccount.slice(2))]);
  } finally {
    await stringSandbox.close();
  }
});
