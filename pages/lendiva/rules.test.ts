/*
 * Checks pure helpers for loan data by comparing their results with fixed values: the progress of
 * a repayment, the rows and step states of an application, and the parsing of stored loan terms.
 * Nothing is rendered or requested.
 */
import { calculateProgress } from './bills';
import { createStepRows, stepStatesOf } from './driverRecords';
import { parseLenderInfo } from './lenderInfo';

// The expected values fit (current - 1) / (total - 1), cut to one decimal: 3 of 5 gives 2 / 4 =
// 0.5, and 2 of 4 gives 1 / 3, so 0.3. A single instalment and an unknown current one both give 0.
test.each([
  [3, 5, 0.5],
  [2, 4, 0.3],
  [1, 12, 0],
  [12, 12, 1],
  [1, 1, 0],
  [undefined, 6, 0],
])('the progress at instalment %s of %s is %s', (current, total, progress) => {
  expect(calculateProgress(current, total)).toBe(progress);
});

const stepFields = { logisticsAuditTime: 'L', agencyAuditTime: 'A', updateTime: 'U', rejectReason: '资料不清' };
/**
 * `fields` replaces the default fields as a whole, so passing only `updateTime` also tests an
 * application without audit times or a reason.
 */
const createRowsFor = (code: string, fields: object = stepFields) =>
  createStepRows({ id: '1', appState: { code, name: '' }, ...fields });

test('shows the completed steps of an application', () => {
  expect(createRowsFor('COMPLETE')).toEqual([
    ['物流审核时间:', 'L'],
    ['系统审核时间:', 'A'],
    ['放款时间:', 'U'],
  ]);
  expect(createRowsFor('REJECT').at(-1)).toEqual(['拒绝理由:', '资料不清']);
  expect(createRowsFor('REJECT', { updateTime: 'U' })).toEqual([['审核时间:', 'U']]);
  expect(createRowsFor('LOGISTICS_APPROVE')).toEqual([]);
  // Steps before the refused one count as done, and later ones stay open.
  expect(stepStatesOf({ code: 'AGENCY_REJECT' })).toEqual(['done', 'done', 'refused', 'open']);
  expect(stepStatesOf()).toEqual(['done', 'open', 'open', 'open']);
});

test("returns an empty object unless the platform's loan terms are a JSON object", () => {
  expect(parseLenderInfo('{"yearRateText":"7.2%"}').yearRateText).toBe('7.2%');
  expect([parseLenderInfo('7.2%'), parseLenderInfo(null), parseLenderInfo('null')]).toEqual([{}, {}, {}]);
});
