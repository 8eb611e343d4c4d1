import type { AccountName } from '@/sandbox/accounts';
import { startSandbox } from '@/sandbox/index';

import { builtAppFolder, journey } from './journey';
import { openUserPhone } from './userPhone';

jest.setTimeout(240_000);

/**
 * Pages that show something depending on a number, such as the code of a state. They must look the same if the platform
 * sends this number as a string.
 */
const pages: [AccountName, string[]][] = [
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
const times = /\d+月\d+日|(\d{4}-)?\d\d[-/]\d\d|\d\d:\d\d(:\d\d)?/g;
const withoutTimes = (text: string) => text.replace(times, '--').split('\n');

journey('pages look the same if the platform sends numbers as strings', async ({ page, sandbox }) => {
  const withTexts = await startSandbox({ dist: builtAppFolder, numbersAsStrings: true });

  async function compare([account, names]: (typeof pages)[number]) {
    const phones = await Promise.all([sandbox, withTexts].map(({ url }) => openUserPhone(page, url, account)));
    const [one, other] = phones;
    const read = () =>
      Promise.all(phones.map(async (phone) => withoutTimes(await phone.userPage.locator('body').innerText())));

    async function look() {
      // Data that arrives late may have reached only one of the two phones.
      for (let tries = 20; tries; tries--) {
        const [numbers, texts] = await read();
        if (numbers.join() === texts.join()) return;
        await page.waitForTimeout(250);
      }
      const [numbers, texts] = await read();
      expect(texts).toEqual(numbers);
    }
    await Promise.all(phones.map(({ waitForStart }) => waitForStart()));
    // Compare the home page, too.
    await look();
    for (const name of names) await one.visitPage(name, () => other.visitPage(name, look));
    await Promise.all(phones.map(({ close }) => close()));
  }
  const compareAll = async (roles: typeof pages) => {
    for (const role of roles) await compare(role);
  };
  try {
    await Promise.all([compareAll(pages.slice(0, 2)), compareAll(pages.slice(2))]);
  } finally {
    await withTexts.close();
  }
});
