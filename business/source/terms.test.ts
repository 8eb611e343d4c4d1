/*
 * Checks the comparison between the terms a carrier saw in a list and those in the current
 * details. The first table holds differences in form that must not raise a warning, the second
 * real changes that must appear in the dialog. The sandbox tests then compare actual list rows
 * with their details, for a driver and for a company.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { msg } from '@/app/navigation';
import { fetchPost } from '@/app/request';
import { store } from '@/app/stores';
import { startSandboxForTests } from '@/test/sandbox';

import type { SourceRecord } from './source';
import { warnIfTermsChanged } from './terms';

const hallRow: SourceRecord = {
  id: '1',
  pricingType: 1,
  freightConsignorPer: '118.00',
  freightUnit: { code: 'ton', name: '吨' },
  orderStartTime: '2027-01-03 00:00:00',
  orderEndTime: '2027-01-05 23:59:59',
  isTax: { code: 1, name: '含税' },
  servicefeePayer: { code: 1, name: '托运方' },
};
/**
 * The same terms in another form: '118.00' and 118 both become 118, and an empty deposit or fuel
 * card reads as none.
 */
const details: SourceRecord = { ...hallRow, freightConsignorPer: 118, deposit: '', oilCardAmount: '' };
/**
 * Typed as `object` because `SourceRecord` declares these fields as strings. Days are formatted in
 * the local time zone, so midnight at +08:00 is still 3 January only if the tests don't run west
 * of that zone.
 */
const timestamps: object = {
  orderStartTime: Date.parse('2027-01-03T00:00:00+08:00'),
  orderEndTime: Date.parse('2027-01-05T23:59:59+08:00'),
};

// A term is compared only if both records yield a text for it, so omitted fields pass. The unit is
// left out of both prices unless both records name it.
test.each<[string, SourceRecord, object]>([
  ['the details have dates without a time', hallRow, { orderStartTime: '2027-01-03', orderEndTime: '2027-01-05' }],
  ['the list has timestamps', { ...hallRow, ...timestamps }, {}],
  ['the details have codes without names', hallRow, { freightUnit: { code: 'ton' }, isTax: 1, servicefeePayer: '1' }],
  ['an empty term counts as missing', { ...hallRow, orderStartTime: '' }, { isTax: '', servicefeePayer: '' }],
  ['a driver gets no terms between companies', hallRow, { isTax: undefined, servicefeePayer: undefined }],
  ['the list omits most terms', { id: '1', pricingType: 1, freightConsignorPer: 118, freightUnit: { name: '吨' } }, {}],
  ['0 means that there is no deposit and no fuel card', hallRow, { deposit: '0.00', oilCardAmount: 0 }],
])('shows no warning if the terms are the same: %s', (_, seenSource, fields) => {
  expect(warnIfTermsChanged(seenSource, { ...details, ...fields })).toBe(false);
});

// The expected text is the whole dialog, so a second changed term would fail the row too. Fields
// not listed keep the values from `details`.
test.each<[string, Partial<SourceRecord>]>([
  ['运费单价：118元/车', { freightUnit: { code: 'Trip', name: '车' } }],
  ['订金：200元', { deposit: 200 }],
  ['装货开始日期：2027-01-04', { orderStartTime: '2027-01-04 00:00:00' }],
  ['装货结束日期：2027-01-10', { orderEndTime: '2027-01-10 23:59:59' }],
  ['含油卡：运费的30%', { oilCardAmount: 30, oilCardAmountType: { code: 2 } }],
  ['含油卡：500元', { oilCardAmount: '500.00', oilCardAmountType: { code: 1 } }],
  ['是否含税：不含税', { isTax: { code: 0 } }],
  // The app publishes sources with the codes 0 and 2, but the platform may know others.
  ['是否含税：不含税', { isTax: { code: 2 } }],
  ['服务费支付方：承运方', { servicefeePayer: { code: 2 } }],
  ['服务费支付方：承运方', { servicefeePayer: { code: 3 } }],
])('shows exactly what has changed (%s)', (text, fields) => {
  const texts: unknown[] = [];
  const onDialog = (dialog: { text?: unknown }) => texts.push(dialog.text);
  msg.on('app:messageBox', onDialog);
  const hasChanged = warnIfTermsChanged(hallRow, { ...details, ...fields });
  // Removed before the assertion, so that a failing row leaves no listener behind. The dialog
  // event therefore has to arrive during the call itself.
  msg.off('app:messageBox', onDialog);
  expect([hasChanged, texts]).toEqual([true, [text]]);
});

describe('in the sandbox', () => {
  const logIn = startSandboxForTests();

  test.each([
    ['driver', lists.supply.sourceHall, api.supply.queryDriverSourceDetailById],
    [
      'enterprise',
      lists.supply.pageWaybillSource,
      ({ id }: { id?: string }) => api.supply.queryOrderSourceDetailById({ id, mark: 1 }),
    ],
  ] as const)('the hall and the details contain the same terms (%s)', async (account, { url }, loadDetails) => {
    await logIn(account);
    const { enterpriseId } = store.userStore.enterpriseInfo;
    const reply = await fetchPost<{ list: SourceRecord[] }>(url, { enterpriseId, pageNo: 1, pageSize: 50 });
    const rows = reply.data!.list;
    // Keeps the loop from passing on an empty or nearly empty list.
    expect(rows.length).toBeGreaterThan(5);
    for (const row of rows) {
      const { data } = await loadDetails({ id: row.id });
      // The id is on both sides so that a failure shows which source differs.
      expect([row.id, warnIfTermsChanged(row, data!)]).toEqual([row.id, false]);
    }
  });
});
