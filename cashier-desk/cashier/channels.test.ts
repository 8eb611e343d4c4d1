import { type Channel, deductionOf, firstChoice, groupOf, labelsOf, rowChoice } from './channels';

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
  ['a signed card goes before all others', [channel('WX'), factoring, quick], bankFields],
  [
    'a bank whose cards are unknown takes the whole group out',
    [channel('BOCM', { success: false }), quick, factoring],
    { channelCode: 'BLZF code', factoryTypeId: '6', accountMode: '' },
  ],
  ['WeChat goes before Alipay', [channel('ZFB'), channel('XXZF'), channel('WX')], wechatFields],
  ['a transfer is the last resort', [channel('QVKJZF', { cards: [] }), channel('XXZF')], { channelCode: 'XXZF code' }],
  ['nothing to choose from', [], undefined],
])('%s', (_, channels, fields) => expect(firstChoice(channels)?.fields).toEqual(fields));

test.each([
  ['the first account mode that the payer can see', [{ code: 'A' }, { code: 'B', other: '尾号3456' }], 'B'],
  ['the first of all while he sees none', [{ code: 'A' }, { code: 'B' }], 'A'],
])('factoring begins with %s', (_, accountMode, code) => {
  const channels = [channel('BLZF', { success: true, plan: { accountMode } })];
  expect([firstChoice(channels), rowChoice(channels[0])]).toMatchObject([
    { fields: { accountMode: code } },
    { fields: { accountMode: code } },
  ]);
});

test('unknown brands are banks; transfers and factoring have words of their own', () => {
  const labels = ['QVKJZF', 'ENTPAY', 'BLZF'].map((brand) => labelsOf({ channel: channel(brand), fields: {} })?.title);
  expect(groupOf(channel('NEWBANK'))).toBe('bank');
  expect(labels).toEqual(['支付金额', '转账金额', '申请金额']);
});

test('only the channel that gives the fixed deduction takes it off', () => {
  const activity = [{ deductionType: 'RANDOM' }, { deductionType: 'FIXED', finalAmount: '195.00' }];
  const amounts = ['BOCM', 'QVKJZF'].map((brand) => deductionOf({ channel: channel(brand, { activity }), fields: {} }));
  expect(amounts).toEqual(['195.00', undefined]);
});
