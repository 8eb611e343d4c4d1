/*
 * Checks how API records become the amount and rows of a detail page, without rendering anything.
 * A table covers the business types of balance changes; the other tests cover missing details,
 * card types and refunds.
 */
import { toShellAccountChangeDetails, toShellFuelOrderDetails, toShellWriteOffDetails } from './recordDetails';

const business = { distributionMoney: '30', transferMoney: '40', cardType: { code: 1 }, carNo: '云A1' };
test.each([
  [3, '¥100.5', ['操作时间']],
  [4, '¥30', ['拨油单号', '油卡类型', '车牌号', '油卡使用人', '拨油时间', '拨油备注']],
  [6, '¥-100.50', ['油卡类型', '车牌号', '油卡使用人', '回收人', '回收时间']],
  [8, '¥40', ['转出企业', '转入企业', '拨油单号', '拨油操作人', '拨油时间', '拨油备注']],
  [18, '¥100.50', ['操作人', '操作时间']],
  [19, '¥', []],
  [44444444, '¥100.50', ['机构名称', '收回金额(元)', '收回人', '收回时间']],
])('shows the right amount and rows for a balance change with business type %i', (code, amount, rowLabels) => {
  // The same money goes into each case, so the expected amount reveals its source: type 4 takes 30
  // from the details, type 6 keeps the sign, and type 3 turns '-100.50' into 100.5.
  const change = { businessType: { code }, money: '-100.50', businessDetailVO: business };
  const details = toShellAccountChangeDetails(change, '变动');
  expect([details.amount, details.rows.map((row) => row && row[0])]).toEqual([amount, rowLabels]);
});

test('an allocation without business details shows no amount', () => {
  expect(
    toShellAccountChangeDetails({ businessType: { code: 4 }, money: '-1', businessDetailVO: null }, '拨油').amount,
  ).toBe('¥--');
});

test('shows the vehicle of an order, and when the order was refunded', () => {
  const rowLabelsOf = (code: number) =>
    toShellWriteOffDetails({ cardType: { code } }).rows.flatMap((row) => (row ? [row[0]] : []));
  // The first eight rows don't depend on the card type, so `slice(8)` leaves just the conditional
  // ones.
  expect([1, 2, 3].map((code) => rowLabelsOf(code).slice(8))).toEqual([['油卡类型', '车牌号'], ['油卡类型'], []]);

  const refundedOrderDetails = toShellFuelOrderDetails({
    payStatus: { code: 2 },
    amount: 0,
    userName: '李建国',
    mobile: '138',
    refundTime: '今天',
  });
  // Zero is a real amount and must not turn into '--'.
  expect(refundedOrderDetails.amount).toBe('0.00');
  expect(refundedOrderDetails.rows).toContainEqual(['油卡使用人', '李建国(138)', '--']);
  expect(refundedOrderDetails.rows.at(-1)).toEqual(['退款时间', '今天', '--']);
  expect(toShellFuelOrderDetails({}).amount).toBe('--');
});
