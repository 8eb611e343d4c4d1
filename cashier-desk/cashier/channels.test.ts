/*
 * Checks which payment method is preselected and which fields, labels and amounts follow from a
 * selection. The channels come from one small factory and differ only in what a case needs, so the
 * expected fields reveal which channel was chosen and which function built them.
 */
import {
  type Channel,
  getAmountAfterDeduction,
  getInitialSelection,
  groupOf,
  paymentLabelsOf,
  selectionForChannel,
} from './channels';

/**
 * Derives the codes from the brand, so 'WX' gets the plan 'WX plan'. `success` is missing unless a
 * test sets it, and that does not count as a failure.
 */
const createChannel = (paymentBrandCode: string, fields: Partial<Channel> = {}): Channel => ({
  paymentBrandCode,
  channelCode: `${paymentBrandCode} code`,
  guidePlanld: `${paymentBrandCode} plan`,
  ...fields,
});
/**
 * Has no `tranScene` of its own, so the expected 'QUICK' has to come from the first entry of
 * `data`.
 */
const card = { cardNo: '62284567', paymentBrandCode: 'QVKJZF', signId: 'S1', data: [{ tranScene: 'QUICK' }] };
const bankChannel = createChannel('QVKJZF', { success: true, cards: [card] });
/**
 * With one period and no account modes, the default plan is '6' with an empty account mode.
 */
const factoringOptions = { periods: [{ code: '6' }], accountMode: [] };
const factoringChannel = createChannel('BLZF', { success: true, factoringOptions });

const bankFields = {
  cardNo: '62284567',
  channelCode: 'QVKJZF code',
  tranScene: 'QUICK',
  chooseSignId: 'S1',
  choosePaymentBrandCode: 'QVKJZF',
};
const wechatFields = { choosePaymentBrandCode: 'WX', guidePlanld: 'WX plan' };

// The order of the input must not decide between groups: WeChat comes last in its case and still
// wins. In the second case, the failed BOCM rules out the card of the other bank as well, so
// factoring follows. `toEqual` ignores fields that are undefined.
test.each<[string, Channel[], object | undefined]>([
  [
    'a linked bank card is preferred to everything else',
    [createChannel('WX'), factoringChannel, bankChannel],
    bankFields,
  ],
  [
    "if one bank's cards fail to load, no bank card is selected",
    [createChannel('BOCM', { success: false }), bankChannel, factoringChannel],
    { channelCode: 'BLZF code', factoryTypeId: '6', accountMode: '' },
  ],
  ['WeChat is preferred to Alipay', [createChannel('ZFB'), createChannel('XXZF'), createChannel('WX')], wechatFields],
  [
    'a transfer is selected only if there is nothing else',
    [createChannel('QVKJZF', { cards: [] }), createChannel('XXZF')],
    { channelCode: 'XXZF code' },
  ],
  ['without channels, nothing is selected', [], undefined],
])('%s', (_, channels, fields) => expect(getInitialSelection(channels)?.fields).toEqual(fields));

// The payer sees only the account modes (账户模式) that have the field `other`.
test.each([
  ['the first one that is visible', [{ code: 'A' }, { code: 'B', other: '尾号3456' }], 'B'],
  ['if none is visible, the first one', [{ code: 'A' }, { code: 'B' }], 'A'],
])('the preselected account mode for factoring: %s', (_, accountMode, code) => {
  const channels = [createChannel('BLZF', { success: true, factoringOptions: { accountMode } })];
  // Preselecting and tapping build different fields, for example only a tap adds `guidePlanld`, so
  // `toMatchObject` compares just the account mode that both have to share.
  expect([getInitialSelection(channels), selectionForChannel(channels[0])]).toMatchObject([
    { fields: { accountMode: code } },
    { fields: { accountMode: code } },
  ]);
});

test('treats unknown brands as banks; transfers and factoring have their own labels', () => {
  const labels = ['QVKJZF', 'ENTPAY', 'BLZF'].map(
    (brand) => paymentLabelsOf({ channel: createChannel(brand), fields: {} })?.title,
  );
  // This brand is neither a wallet nor listed in `groupsByBrand`, so it reaches the fallback.
  expect(groupOf(createChannel('NEWBANK'))).toBe('bank');
  expect(labels).toEqual(['支付金额', '转账金额', '申请金额']);
});

test('applies a fixed deduction only to the bank channel BOCM', () => {
  // The fixed deduction comes second, which shows that it is found by its type and not by its
  // position.
  const activity = [{ deductionType: 'RANDOM' }, { deductionType: 'FIXED', finalAmount: '195.00' }];
  // Both channels get the same promotions, so only the brand can explain the different results.
  const amounts = ['BOCM', 'QVKJZF'].map((brand) =>
    getAmountAfterDeduction({ channel: createChannel(brand, { activity }), fields: {} }),
  );
  expect(amounts).toEqual(['195.00', undefined]);
});
