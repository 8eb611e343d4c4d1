import { periodsFor, periodTexts } from './bills';
import { companyCards, isIncomplete, openingOf } from './opening';
import { actionsFor, canPayTogether, sumOf } from './payOrders';

const applies = (...amounts: (number | string | undefined)[]) =>
  amounts.map((totalAmount, index) => ({ applyNo: String(index), totalAmount }));

test.each([
  [applies(), 0],
  [applies(0.1, 0.2), 0.3],
  [applies(1234.567), 1234.56],
  [applies('19.99', undefined, 0.01), 20],
  [applies(1.005, 1.005), 2.01],
])('adds up amounts without losing a cent', (chosen, sum) => {
  expect(sumOf(chosen)).toBe(sum);
});

test('allows only applications with the same policy holder and insurer in one order', () => {
  const one = { applyNo: '1', holdRefName: '顺达物流', insuranceEnterpriseName: '安途保险' };
  expect(canPayTogether([one, { ...one, applyNo: '2' }])).toBe(true);
  expect(canPayTogether([one, { ...one, insuranceEnterpriseName: '滇安财险' }])).toBe(false);
  expect(canPayTogether([one, { ...one, holdRefName: undefined }])).toBe(false);
  expect(canPayTogether([{ applyNo: '1' }, { applyNo: '2' }])).toBe(true);
});

test.each([
  ['WAIT_PAY', '', '', true, false],
  ['WAIT_AUDIT', '', 'ENTPAY', false, true],
  ['WAIT_AUDIT', 'AGENCY_REJECT', 'ENTPAY', true, true],
  ['WAIT_AUDIT', '', 'BLZF', false, false],
  ['PAYED', '', 'ENTPAY', false, false],
])(
  'offers the possible actions for a payment order (payment state: %s, application state: "%s", channel: "%s")',
  (pay, apply, channel, mayPay, mayRevoke) => {
    const order = { payOrderNo: '1', payState: { code: pay }, applyState: { code: apply } };
    expect(actionsFor({ ...order, channelTypeCode: { code: channel } })).toEqual({ mayPay, mayRevoke });
  },
);

test('a company can apply for factoring only if all its bank accounts have a number', () => {
  const account = (cardNo: string) => ({
    enterpriseAccountName: '顺达物流',
    name: '云汇银行',
    openingBank: '昆明',
    cardNo,
  });
  expect([{}, { cardRequest: [] }, { cardRequest: [account('1'), account('')] }].map(isIncomplete)).toEqual([
    true,
    true,
    true,
  ]);
  const company = {
    cardRequest: [account('1'), account('2')],
    businessFromDate: '2016-05-18',
    isLongTime: { code: 2 },
  };
  expect(isIncomplete(company)).toBe(false);
  expect(openingOf(company).superviseAccountNumber).toBe('1');
  const cards = companyCards(company);
  expect(cards.map(({ title }) => title)).toHaveLength(4);
  expect(cards[0].rows.at(-1)).toEqual(['经营期限', '2016-05-18 至 长期']);
});

test('shows the amount that was paid for a paid period, and the amount that is due for any other', () => {
  const period = {
    allAmount: 1234.5,
    thisTimeTotalAmount: 900,
    payTime: '2026-11-27',
    repayDateEnd: '2026-12-31 23:59:59',
  };
  const texts = (code: string) => periodTexts({ ...period, repayStatus: { code } });
  expect(texts('PAYED_OVERDUE')).toMatchObject({ amount: '1,234.50', when: '还款时间 2026-11-27' });
  expect(texts('WAIT_REPAY')).toMatchObject({ amount: '900.00', when: '最后还款日期 2026-12-31' });
  expect(periodTexts({}).rows.at(-1)).toEqual(['利息', '0.00元']);
  expect(periodsFor('PAYED').url).toMatch(/historyDetail$/);
  expect(periodsFor('SOME_PAYED').url).toMatch(/queryBillDetailThisTime$/);
});
