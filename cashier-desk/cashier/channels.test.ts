import {
  amountAfterDeduction,
  type Channel,
  groupOf,
  initialSelection,
  labelsOf,
  selectionForChannel,
} from './channels';

const channel = (paymentBrandCode: string, more: Partial<Channel> = {}): Channel => ({
  paymentBrandCode,
  channelCode: `${paymentBrandCode} code`,
  guidePlanld: `${paymentBrandCode} plan`,
  ...more,
});
const card = { cardNo: '62284567', paymentBrandCode: 'QVKJZF', signId: 'S1', data: [{ tranScene: 'QUICK' }] };
const quick = channel('QVKJZF', { success: true, cards: [card] });
const byPlan = { periods: [{ code: '6' }], accountMode: [] };
const factoring = channel('BLZF', { success: true, plan: byPlan });

const bankFields = {
  cardNo: '62284567',
  channelCode: 'QVKJZF code',
  tranScene: 'QUICK',
  chooseSignId: 'S1',
  choosePaymentBrandCode: 'QVKJZF',
};
const wechatFields = { choosePaymentBrandCode: 'WX', guidePlanld: 'WX plan' };

test.each<[string, Channel[], object | undefined]>([
  ['a linked bank card is preferred to everything else', [channel('WX'), factoring, quick], bankFields],
  [
    "if one bank's cards fail to load, no bank card is selected",
    [channel('BOCM', { success: false }), quick, factoring],
    { channelCode: 'BLZF code', factoryTypeId: '6', accountMode: '' },
  ],
  ['WeChat is preferred to Alipay', [channel('ZFB'), channel('XXZF'), channel('WX')], wechatFields],
  [
    'a transfer is selected only if there is nothing else',
    [channel('QVKJZF', { cards: [] }), channel('XXZF')],
    { channelCode: 'XXZF code' },
  ],
  ['without channels, nothing is selected', [], undefined],
])('%s', (_, channels, fields) => expect(initialSelection(channels)?.fields).toEqual(fields));

// The payer sees only the account modes (账户模式) that have the field `other`.
test.each([
  ['the first one that is visible', [{ code: 'A' }, { code: 'B', other: '尾号3456' }], 'B'],
  ['if none is visible, the first one', [{ code: 'A' }, { code: 'B' }], 'A'],
])('the preselected account mode for factoring: %s', (_, accountMode, code) => {
  const channels = [channel('BLZF', { success: true, plan: { accountMode } })];
  expect([initialSelection(channels), selectionForChannel(channels[0])]).toMatchObject([
    { fields: { accountMode: code } },
    { fields: { accountMode: code } },
  ]);
});

test('treats unknown brands as banks; transfers and factoring have their own labels', () => {
  const labels = ['QVKJZF', 'ENTPAY', 'BLZF'].map((brand) => labelsOf({ channel: channel(brand), fields: {} })?.title);
  expect(groupOf(channel('NEWBANK'))).toBe('bank');
  expect(labels).toEqual(['支付金额', '转账金额', '申请金额']);
});

test('applies a fixed deduction only to the bank channel BOCM', () => {
  const activity = [{ deductionType: 'RANDOM' }, { deductionType: 'FIXED', finalAmount: '195.00' }];
  const amounts = ['BOCM', 'QVKJZF'].map((brand) =>
    amountAfterDeduction({ channel: channel(brand, { activity }), fields: {} }),
  );
  expect(amounts).toEqual(['195.00', undefined]);
});
