import { progressOf } from './bills';
import { marksOf, stepRows } from './driverRecords';
import { readTexts } from './texts';

test.each([
  [3, 5, 0.5],
  [2, 4, 0.3],
  [1, 12, 0],
  [12, 12, 1],
  [1, 1, 0],
  [undefined, 6, 0],
])('the progress at instalment %s of %s is %s', (current, all, share) => {
  expect(progressOf(current, all)).toBe(share);
});

const times = { logisticsAuditTime: 'L', agencyAuditTime: 'A', updateTime: 'U', rejectReason: '资料不清' };
const step = (code: string, more: object = times) => stepRows({ id: '1', appState: { code, name: '' }, ...more });

test('shows the completed steps of an application', () => {
  expect(step('COMPLETE')).toEqual([
    ['物流审核时间:', 'L'],
    ['系统审核时间:', 'A'],
    ['放款时间:', 'U'],
  ]);
  expect(step('REJECT').at(-1)).toEqual(['拒绝理由:', '资料不清']);
  expect(step('REJECT', { updateTime: 'U' })).toEqual([['审核时间:', 'U']]);
  expect(step('LOGISTICS_APPROVE')).toEqual([]);
  expect(marksOf({ code: 'AGENCY_REJECT' })).toEqual(['done', 'done', 'refused', 'open']);
  expect(marksOf()).toEqual(['done', 'open', 'open', 'open']);
});

test("returns an empty object unless the platform's loan terms are a JSON object", () => {
  expect(readTexts('{"yearRateText":"7.2%"}').yearRateText).toBe('7.2%');
  expect([readTexts('7.2%'), readTexts(null), readTexts('null')]).toEqual([{}, {}, {}]);
});
