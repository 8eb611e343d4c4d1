/*
 * Checks the rules for forms and record details as plain functions, without rendering a page. The
 * form tests vary one valid form, and the tests of details feed in records whose values reveal
 * which field was used.
 */
import { toAllocationDetails } from '@/business/oil';

import { toAccountChangeDetails } from './accountChangeDetails';
import {
  type PlatformStationAllocationForm,
  toDriver,
  toRequestFields,
  totalOf,
  validateAllocationForm,
} from './platformStationCards';

/**
 * Valid as it stands, although the discount, the price and the picture are empty.
 */
const form: PlatformStationAllocationForm = {
  driver: { userName: '李建国', mobile: '138', custId: '9' },
  carNo: '云A1',
  baseAmount: '100',
  discountAmount: '',
  oilPrice: '',
  purpose: { id: '61', name: '运输用油' },
  picUrl: '',
};

// The first three rows each contain a second change, which also pins down the order of the checks
// or shows that a discount can't replace the base amount.
test.each<[Partial<PlatformStationAllocationForm>, string | undefined]>([
  [{ driver: undefined, carNo: '' }, '请选择司机'],
  [{ carNo: ' ', baseAmount: '' }, '请填写车牌号'],
  [{ baseAmount: '', discountAmount: '50' }, '请填写基础金额'],
  [{ baseAmount: '0.004' }, '拨油总金额必须大于0'],
  [{ purpose: undefined }, '请选择拨油用途'],
  [{}, undefined],
])('reports the first error in an allocation form (changes to a valid form: %o)', (changes, errorMessage) => {
  expect(validateAllocationForm({ ...form, ...changes })).toBe(errorMessage);
});

test('sends an allocation to a driver in the format that the platform expects', () => {
  const driver = toDriver({ id: '7', legalCustId: '2001', carownerCustId: '9' });
  // The leading space and the lower-case letter must both be gone from the plate number that is
  // sent.
  const filledForm = { ...form, driver, carNo: ' 云a1', discountAmount: '5.5' };
  expect(totalOf(filledForm)).toBe('105.50');
  const amounts = { oilAmount: null, pumpAmountNomal: 100, pumpAmountYouhui: 5.5 };
  expect(toRequestFields(filledForm)).toMatchObject({ ownerCustId: '9', wayId: 61, carNo: '云A1', ...amounts });
});

/**
 * The three amounts differ from each other and from the change's own money, so the result shows
 * where it was read.
 */
const business = {
  userName: '李建国',
  amount: '20',
  distributionMoney: '30',
  transferMoney: '40',
  status: { code: 1 },
};
// With -300.00 as the money, a recall (4) loses the minus sign, but the rebates (6 and 7) keep it.
// An unknown code such as 99 gets a bare "¥".
test.each([
  [2, '拨油', '已拨油', '¥30', '拨油单号'],
  [4, '余额收回', '已余额收回', '¥300.00', '机构名称'],
  [5, '余额收回', '已余额收回', '¥20', '油卡类型'],
  [6, '返利', '未结算', '¥-300.00', '返利月份'],
  [7, '充值返利', '未结算', '¥-300.00', '订单编号'],
  [18, '扣款', '已扣款', '¥300.00', '操作人'],
  [20, '企业拨油', '已企业拨油', '¥40', '转出企业'],
  [99, '其他', '已其他', '¥', '拨油单号'],
])(
  'shows the right amount and rows for a balance change with business type %i',
  (code, title, state, amount, label) => {
    const change = { businessType: { code }, money: '-300.00', businessDetailVO: business };
    const details = toAccountChangeDetails(change, title);
    // A row can be false instead of a pair, hence the check before its label is read.
    expect([details.state, details.amount, details.rows[0] && details.rows[0][0]]).toEqual([state, amount, label]);
  },
);

test("an allocation shows the plate number of a vehicle's card, but the card number of a driver's card", () => {
  const record = { carNo: '云A1', cardNo: '9030', userName: '李建国', state: { code: 2 }, backReason: '离职' };
  // Only the card type differs between the two calls, so it alone decides which number is shown.
  const detailsOf = (code: number) => toAllocationDetails({ ...record, cardType: { code } }, '已收回');
  expect(detailsOf(1).rows).toContainEqual(['车牌号', '云A1']);
  expect(detailsOf(2).rows).toContainEqual(['卡号', '9030']);
  // A name without a mobile number could belong to anyone, so it is not shown.
  expect(detailsOf(2).rows).toContainEqual(['油卡使用人', '--']);
  expect(detailsOf(2).notes).toContainEqual(['收回理由:', '离职']);
});
