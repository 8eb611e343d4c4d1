/*
 * Checks the rules for organisations and for the detail pages of balance changes by passing plain
 * objects to functions and comparing the results, without rendering or requests. The tests cover
 * amount limits, the state that is sent back on a toggle, and the rows, amounts and icons chosen
 * by type code.
 */
import {
  type OrganisationBalanceChange,
  toFuelPurchaseDetails,
  toOrganisationAccountChangeDetails,
  toOrganisationCardChangeDetails,
} from './changeDetails';
import { toggledStateOf, validateRecall, validateRecharge } from './organisations';

// Each row gives the amount, the balance, and the errors expected from a recall and from a
// recharge; undefined means that the amount is accepted. An amount equal to the balance passes,
// and 100.01 against 100.00 is already too much.
test.each([
  ['', '100.00', '请输入金额', '请输入充值金额'],
  ['0.00', '100.00', '请输入金额', '请输入充值金额'],
  ['.', '100.00', '请输入金额', '请输入充值金额'],
  ['100.01', '100.00', '收回总额不能大于账户余额', '企业账户余额不足'],
  ['100', '100.00', undefined, undefined],
  // An unknown balance of an organisation counts as 0. If the company's balance is unknown, the platform decides.
  ['1', undefined, '收回总额不能大于账户余额', undefined],
])('checks the amount "%s" against a balance of %s', (amount, balance, recallError, rechargeError) => {
  expect(validateRecall(amount, balance)).toBe(recallError);
  expect(validateRecharge(amount, balance)).toBe(rechargeError);
});

test('to disable an organisation, sends back its whole state object and changes only the code', () => {
  // The name stays 启用 although the code goes from 1 to 2, so the two disagree in the object that
  // is sent.
  const organisation = { organizationId: '61', organizationState: { code: 1, name: '启用', value: 'ENABLE' } };
  expect(toggledStateOf(organisation)).toEqual({ code: 2, name: '启用', value: 'ENABLE' });
});

/**
 * Shared by the recall tests below. It has both a card number and a plate number, but no mobile
 * number for the user.
 */
const detail = {
  distributionOrderNo: 'JB1',
  cardNo: '9030',
  carNo: '云A1',
  cardType: { code: 2, name: '司机油卡' },
  userName: '赵国强',
  distributionMoney: '80.00',
  backTime: '2026-12-22',
  backReason: '已离职',
};
/**
 * Takes the label of each row and drops the falsy entries that `rows` may contain.
 */
const labelsOf = ({ rows }: ReturnType<typeof toOrganisationAccountChangeDetails>) =>
  rows.flatMap((row) => (row ? [row[0]] : []));

test("shows the right fields for each type of balance change on an organisation's account", () => {
  // `userBusinessType` comes after the spread, so `code` decides the type whatever `change`
  // contains.
  const detailsOf = (code: number, change: OrganisationBalanceChange = {}) =>
    toOrganisationAccountChangeDetails({ ...change, userBusinessType: { code } }, '拨油', 'enterprise');
  const allocationLabels = ['拨油单号', '卡号', '油卡类型', '油卡使用人', '拨油状态', '拨油操作人', '拨油时间'];

  // `toEqual` also checks the order of the labels. They are expected even though the change has no
  // `businessDetailVO`.
  expect(labelsOf(detailsOf(11))).toEqual(allocationLabels);
  expect(labelsOf(detailsOf(12))).toEqual([...allocationLabels, '收回时间']);
  expect(labelsOf(detailsOf(4))).toEqual(['油卡类型', '企业名称', '回收操作人', '回收时间']);
  // A code without fields of its own gives no rows, but still an amount, shown without its minus
  // sign.
  expect(detailsOf(99, { money: '-5.00' })).toMatchObject({ amount: '¥5.00', rows: [] });
  // The row uses the full-width ￥, while `amount` uses ¥. The comparison is exact, so the two
  // signs are not interchangeable.
  expect(detailsOf(10, { money: '500.00' }).rows).toContainEqual(['充值金额（元）', '￥500.00']);

  const recallDetails = detailsOf(12, { businessDetailVO: detail });
  expect(recallDetails).toMatchObject({
    state: '已拨油',
    amount: '¥80.00',
    proof: null,
    notes: [['收回理由:', '已离职']],
  });
  // A name without a mobile number could belong to anyone, so it is not shown.
  expect(recallDetails.rows).toContainEqual(['油卡使用人', '--']);
});

test.each([
  ['enterprise', '¥5.00'],
  ['administrator', '¥20.00'],
] as const)("shows the amount of a recall from an organisation's account to the %s as %s", (viewer, amount) => {
  // The two amounts differ, so the result tells which one was used: the enterprise sees `money`
  // without its sign, the administrator sees the `amount` of the detail.
  const change = { userBusinessType: { code: 4 }, money: '-5.00', businessDetailVO: { amount: '20.00' } };
  expect(toOrganisationAccountChangeDetails(change, '企业余额收回', viewer)).toMatchObject({ amount });
});

test.each([
  [1, '车牌号', '卡号'],
  [2, '卡号', '车牌号'],
])('for a recall from a card of type %i, shows the field %s', (code, shownLabel, hiddenLabel) => {
  // Both numbers are filled in, so a hidden label is due to the card type and not to a missing
  // value. The `amount` of 20.00 must also win over the `distributionMoney` of 80.00.
  const businessDetailVO = { ...detail, cardType: { code }, amount: '20.00' };
  const details = toOrganisationCardChangeDetails({ userBusinessType: { code: 6 }, businessDetailVO }, '余额收回');
  expect(details.amount).toBe('¥20.00');
  expect(labelsOf(details)).toContain(shownLabel);
  expect(labelsOf(details)).not.toContain(hiddenLabel);
});

// A missing status counts as written off. Code 4 shows 已核销 instead of its own name, while code 3
// keeps its name.
test.each([
  [undefined, '已核销', 'iconSuccessGreen'],
  [{ code: 4, name: '核销成功' }, '已核销', 'iconSuccessGreen'],
  [{ code: 3, name: '核销失败' }, '核销失败', 'iconWaringGray'],
])('shows a fuel purchase with the state %j as %s', (verificationStatus, state, icon) => {
  expect(toFuelPurchaseDetails({ verificationStatus, amount: '400.00' }, '核销')).toMatchObject({ state, icon });
});
