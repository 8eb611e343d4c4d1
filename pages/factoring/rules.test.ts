/*
 * Checks the calculations and decisions behind the factoring pages by calling them directly with
 * plain objects, without rendering a page or mocking the platform. The cases cover payment orders,
 * the activation of factoring and the periods of a bill, with emphasis on missing values and
 * limits.
 */
import { activationRequestOf, createCompanySections, lacksBankAccountData } from './activation';
import { describeBillPeriod, periodListSourceFor } from './bills';
import { canPayTogether, possibleActionsOf, totalAmountOf } from './payOrders';

const createApplications = (...amounts: (number | string | undefined)[]) =>
  amounts.map((totalAmount, index) => ({ applyNo: String(index), totalAmount }));

// 1234.567 becomes 1234.56 because the rest of a cent is dropped, but only from the sum: 1.005 +
// 1.005 is 2.01, whereas cutting each amount first would give 2.00. Text is converted, and a
// missing amount counts as 0.
test.each([
  [createApplications(), 0],
  [createApplications(0.1, 0.2), 0.3],
  [createApplications(1234.567), 1234.56],
  [createApplications('19.99', undefined, 0.01), 20],
  [createApplications(1.005, 1.005), 2.01],
])('adds up amounts without losing a cent', (applications, sum) => {
  // `toBe` compares exactly, so even a tiny floating-point error such as 0.30000000000000004
  // fails.
  expect(totalAmountOf(applications)).toBe(sum);
});

test('allows only applications with the same policy holder and insurer in one order', () => {
  const application = { applyNo: '1', holdRefName: '顺达物流', insuranceEnterpriseName: '安途保险' };
  expect(canPayTogether([application, { ...application, applyNo: '2' }])).toBe(true);
  expect(canPayTogether([application, { ...application, insuranceEnterpriseName: '滇安财险' }])).toBe(false);
  // A missing name differs from a given one, but two missing names count as equal, as the next
  // case shows.
  expect(canPayTogether([application, { ...application, holdRefName: undefined }])).toBe(false);
  expect(canPayTogether([{ applyNo: '1' }, { applyNo: '2' }])).toBe(true);
});

// The two actions are decided independently, so the third case allows both: the rejected
// application permits paying, and the pending enterprise payment permits revoking.
test.each([
  ['WAIT_PAY', '', '', true, false],
  ['WAIT_AUDIT', '', 'ENTPAY', false, true],
  ['WAIT_AUDIT', 'AGENCY_REJECT', 'ENTPAY', true, true],
  ['WAIT_AUDIT', '', 'BLZF', false, false],
  ['PAYED', '', 'ENTPAY', false, false],
])(
  'offers the possible actions for a payment order (payment state: %s, application state: "%s", channel: "%s")',
  (payState, applyState, channel, canPay, canRevoke) => {
    const order = { payOrderNo: '1', payState: { code: payState }, applyState: { code: applyState } };
    expect(possibleActionsOf({ ...order, channelTypeCode: { code: channel } })).toEqual({ canPay, canRevoke });
  },
);

test('a company can apply for factoring only if all its bank accounts have a number', () => {
  const createAccount = (cardNo: string) => ({
    enterpriseAccountName: '顺达物流',
    name: '云汇银行',
    openingBank: '昆明',
    cardNo,
  });
  // No list, an empty list and a single account without a number among complete ones all count as
  // lacking.
  expect(
    [{}, { cardRequest: [] }, { cardRequest: [createAccount('1'), createAccount('')] }].map(lacksBankAccountData),
  ).toEqual([true, true, true]);
  const company = {
    cardRequest: [createAccount('1'), createAccount('2')],
    businessFromDate: '2016-05-18',
    isLongTime: { code: 2 },
  };
  expect(lacksBankAccountData(company)).toBe(false);
  // With several accounts, the number of the first one is sent.
  expect(activationRequestOf(company).superviseAccountNumber).toBe('1');
  const sections = createCompanySections(company);
  expect(sections.map(({ title }) => title)).toHaveLength(4);
  // Code 2 in `isLongTime` makes the period open-ended, so no end date is needed.
  expect(sections[0].rows.at(-1)).toEqual(['经营期限', '2016-05-18 至 长期']);
});

// The period has both amounts and both dates, so the status alone decides which are shown.
test('shows the amount that was paid for a paid period, and the amount that is due for any other', () => {
  const period = {
    allAmount: 1234.5,
    thisTimeTotalAmount: 900,
    payTime: '2026-11-27',
    repayDateEnd: '2026-12-31 23:59:59',
  };
  const describeWithStatus = (code: string) => describeBillPeriod({ ...period, repayStatus: { code } });
  expect(describeWithStatus('PAYED_OVERDUE')).toMatchObject({
    title: '本期还款总额(元)',
    amount: '1,234.50',
    dateText: '还款时间 2026-11-27',
  });
  // The time of day is cut off from the due date.
  expect(describeWithStatus('WAIT_REPAY')).toMatchObject({ amount: '900.00', dateText: '最后还款日期 2026-12-31' });
  // An empty period must not fail; its missing interest is shown as zero.
  expect(describeBillPeriod({}).rows.at(-1)).toEqual(['利息', '0.00元']);
  expect(periodListSourceFor('PAYED').url).toMatch(/historyDetail$/);
  // A partly paid period still counts as current, so its list does not come from the history.
  expect(periodListSourceFor('SOME_PAYED').url).toMatch(/queryBillDetailThisTime$/);
});
