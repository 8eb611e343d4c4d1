/*
 * Checks the rules behind the waybill screens as plain functions, without rendering a page. Most
 * tests are tables: each row overrides a few fields of a valid base object and names the expected
 * text, where an empty string means that nothing is wrong or that there is nothing to show. The
 * last test links several functions: it reads a platform reply into the reviewer's form, validates
 * it, edits it, turns it back into platform data and runs the driver's weight check on the result.
 */
import { validateWeights } from '@/business/receipt';
import { getDispatcherActionNames } from '@/business/waybill/getDispatcherActionNames';

import { type EditableWaybill, validateChange } from './parts/changeRules';
import { withMode } from './parts/lossTerms';
import { summarizeLossTerms } from './parts/lossText';
import {
  receiptsFrom,
  type ReviewDetail,
  type ReviewPoint,
  toPlatformReceipts,
  validateReceipts,
  withPoint,
} from './parts/review';

// The permission replaces 改单 or adds 改运费 only for waybill type 1 in these rows: types 3 and 4 have
// it too, but get no such button. An unlisted state (5) or type (7) must give an empty list rather
// than an exception.
test.each([
  [1, 0, false, '改单 作废 运单轨迹 装货报备'],
  [1, 2, true, '更多 改运费 运单轨迹 卸货报备'],
  [1, 3, true, '改运费 作废 运单轨迹 审核回单'],
  [1, 4, false, '作废 运单轨迹 查看回单'],
  [2, 1, true, '装货报备'],
  [3, 1, true, '作废 运单轨迹 装货报备'],
  [4, 3, true, '作废 运单轨迹 审核回单'],
  [1, 5, true, ''],
  [7, 1, true, ''],
])(
  'waybill type %s in state %s, with the freight permission %s, has the buttons "%s"',
  (waybillType, code, canChangeFreight, buttonNames) => {
    // Joining the names makes the order part of the check, so moving a button within the row also
    // fails the test.
    expect(getDispatcherActionNames({ waybillType, status: { code } }, canChangeFreight).join(' ')).toBe(buttonNames);
  },
);

/**
 * A region is enough for a place unless `orderMode` is 2, which also needs the loading hours. That
 * is why `hours` is kept apart from `place`.
 */
const place = { province: '云南省' };
const hours = { loadingStartTime: '08:00', loadingEndTime: '10:00' };
const change = { loadAddress: [place], unLoadAddress: [place] };
test.each<[string, Partial<EditableWaybill>, string]>([
  ['all required fields', {}, ''],
  ['a new place without a region', { unLoadAddress: [place, {}] }, '请填写完整的卸货信息'],
  ['drop-and-hook (trailers are coupled on the way), but no loading hours', { orderMode: 2 }, '请填写完整的装货信息'],
  [
    'a place where a trailer is coupled, but no trailer',
    { orderMode: 2, loadAddress: [{ ...place, ...hours, operation: 2 }] },
    '挂车模式下，请选择挂车车牌',
  ],
  ['a fuel consumption standard for a route line, but no route line', { standardFillWay: { value: 2 } }, '请选择路线'],
])('returns the right error message, if any, for a waybill change with %s', (_, fields, errorMessage) => {
  expect(validateChange({ ...change, ...fields })).toBe(errorMessage);
});

/**
 * Only `ton` has a name here; other codes and a missing unit give an empty string, as the summary
 * must cope with both.
 */
const unitNames: Record<string, string> = { ton: '吨' };
const unitNameOf = (code = '') => unitNames[code] ?? '';
// Zero amounts are left out, whether they come as 0, '0' or '0.00'. So 0.3% with a charge of 0
// shows just the percentage, and an allowance of zero without a charge shows nothing. Mode 3
// ignores its number: the 4 doesn't appear.
test.each([
  [
    { deductibleMode: 1, deductibleNum: 5, deductibleUnit: 'ton', lossesAmount: 100, lossesUnit: 'ton' },
    '按数量:5吨,损耗费:100元/吨',
  ],
  [{ deductibleMode: 2, deductibleNum: 0.3, deductibleUnit: '%', lossesAmount: 0, lossesUnit: 'ton' }, '按比例:0.3%'],
  [{ deductibleMode: 1, deductibleNum: '0', deductibleUnit: '吨' }, ''],
  [{ deductibleMode: 1, deductibleNum: '0.00', lossesAmount: '0.00', lossesUnit: 'ton' }, ''],
  [{ deductibleMode: 3, deductibleNum: 4 }, '不计损耗'],
])('the loss terms %j are shown as "%s"', (terms, text) => {
  expect(summarizeLossTerms(terms, unitNameOf)).toBe(text);
});

// The number 5 survives the step from a quantity to a percentage, but the unit becomes % and the
// charge of 9 goes back to 0. Choosing the mode that is already set must change nothing, or it
// would wipe an agreed charge such as 380.
test('changing the kind of loss allowance keeps the typed number, unless losses are ignored in the new mode', () => {
  const percentageTerms = withMode(
    { deductibleMode: 1, deductibleNum: '5', deductibleUnit: 'ton', lossesAmount: 9 },
    2,
  );
  expect(percentageTerms).toEqual({
    deductibleMode: 2,
    deductibleNum: '5',
    deductibleUnit: '%',
    lossesAmount: 0,
    lossesUnit: 'ton',
  });
  const agreedTerms = { ...percentageTerms, lossesAmount: 380 };
  expect(withMode(agreedTerms, 2)).toEqual(agreedTerms);
  expect(withMode(percentageTerms, 3)).toMatchObject({ deductibleNum: 0, deductibleUnit: '', lossesUnit: '' });
});

/**
 * The weights are consistent, 10 - 4 = 6, so a row fails only because of the field it overrides.
 */
const point = { createTime: '2026-12-23 08:00:00', weightUnit: 'ton', roughWeight: 10, tarWeight: 4, netWeight: 6 };
const weighingSlip = { curName: '磅单', itemType: 1, itemProperty: 2 };
// The type of a zero matters: the number 0 is a reported tare and passes, while the string '0' was
// typed into the form and is refused. The net weight matters as well: without compulsory weighing,
// gross 10 and an empty tare pass with net 6, but not with net '10.000', where nothing was
// subtracted.
test.each<[string, ReviewPoint, Partial<ReviewDetail>, string]>([
  ['all required data', {}, {}, ''],
  ['no time', { createTime: '' }, {}, '请提交卸货报备时间'],
  ['no tare weight', { tarWeight: '' }, {}, '请填写卸货货物皮重（车的重量）'],
  ['no tare weight, if nothing has to be weighed', { tarWeight: '' }, { isWeighing: 0 }, ''],
  ['only a gross weight', { tarWeight: '', netWeight: '10.000' }, { isWeighing: 0 }, '请同时填写毛重和皮重'],
  ['a tare weight that was reported as 0', { tarWeight: 0, netWeight: '10.000' }, { isWeighing: 0 }, ''],
  ['a typed tare weight of 0', { tarWeight: '0', netWeight: '10.000' }, { isWeighing: 0 }, '请同时填写毛重和皮重'],
  [
    'a typed tare weight of 0, if the driver did not have to report it',
    { tarWeight: '0', netWeight: '10.000', weightUnit: 'Trip', isDaoduan: 1 },
    {},
    '请同时填写毛重和皮重',
  ],
  ['no tare weight, if the driver did not have to report it', { tarWeight: '', isDaoduan: 1 }, {}, ''],
  [
    'no tare weight, if only `tickAllResponses` says that the driver did not have to report it',
    { tarWeight: '' },
    { tickAllResponses: [{ type: 1 }, { type: 2, isDaoduan: 1 }] },
    '',
  ],
  ['no piece count', { weightUnit: 'piece', netWeight: 0 }, {}, '请填写卸货货物件数'],
  ['a negative net weight', { netWeight: '-1' }, { isWeighing: 0 }, '净重计算错误，请重新填写'],
  ['a missing picture', { annexBusinessRelationList: [weighingSlip] }, {}, '磅单的图片必填'],
  [
    'a missing picture, if the waybill is for a cargo source and has vouchers instead',
    { annexBusinessRelationList: [weighingSlip] },
    { waybillType: 3 },
    '',
  ],
])('returns the right error message, if any, for receipts with %s', (_, pointFields, detailFields, errorMessage) => {
  // The loading place stays valid, so each message comes from the unloading place. `detailFields`
  // is spread last and can therefore override `isWeighing` and `waybillType`.
  const detail = {
    isWeighing: 1,
    waybillType: 1,
    startAddr: [point],
    endAddr: [{ ...point, ...pointFields }],
    ...detailFields,
  };
  expect(validateReceipts(detail)).toBe(errorMessage);
});

/**
 * On sending, zeros and missing values for gross and tare become empty strings. A net weight of
 * zero is emptied too, but a real one such as 32.5 is kept.
 */
const emptyGrossAndTare = { roughWeight: '', tarWeight: '' };
const emptyWeights = { ...emptyGrossAndTare, netWeight: '' };
// The last column is the error message that the driver's form would show.
test.each<[string, weights: ReviewPoint, expectedWeights: ReviewPoint, driverError: string | undefined]>([
  ['a net weight without gross and tare', { netWeight: 32.5 }, emptyGrossAndTare, undefined],
  [
    'a net weight with zeros for gross and tare',
    { roughWeight: 0, tarWeight: '0.00', netWeight: 32.5 },
    emptyGrossAndTare,
    undefined,
  ],
  ['a net weight with a zero for the tare only', { tarWeight: 0, netWeight: '32.50' }, emptyGrossAndTare, undefined],
  ['zeros where nothing was weighed', { roughWeight: 0, tarWeight: 0, netWeight: '0.00' }, emptyWeights, undefined],
  ['no weights at all', {}, emptyWeights, undefined],
  ['only a gross weight', { roughWeight: 49.5, netWeight: 49.5 }, {}, '请同时填写毛重和皮重'],
  [
    'a gross weight with an empty tare',
    { roughWeight: 49.5, tarWeight: '', netWeight: 49.5 },
    {},
    '请同时填写毛重和皮重',
  ],
])(
  "the reviewer's form accepts receipts with %s, even if the driver's form does not",
  (_, weights, expectedWeights, driverError) => {
    const reportedPoint = { createTime: point.createTime, weightUnit: 'ton', ...weights };
    const detail = receiptsFrom(
      { isWeighing: 0, waybillType: 3, startAddr: [reportedPoint], endAddr: [reportedPoint] },
      '7',
    );
    // The second argument holds the receipts as loaded. Weights that equal them are accepted even
    // when incomplete, so a reviewer isn't blocked by what the driver reported.
    expect(validateReceipts(detail, detail)).toBe('');
    // But if the reviewer enters a gross weight, the tare weight is required, too.
    const editedReceipts = withPoint(detail, 2, 0, { roughWeight: '50', netWeight: '50.000' });
    expect(validateReceipts(editedReceipts, detail)).toBe('请同时填写毛重和皮重');
    // An empty `expectedWeights` means that the reported weights are sent unchanged, as with gross
    // 49.5 and no tare. Only those rows fail the driver's check below.
    const sentPoint = { ...reportedPoint, ...expectedWeights };
    expect(toPlatformReceipts(detail)).toMatchObject({ startAddr: [sentPoint], endAddr: [sentPoint] });
    expect(validateWeights(sentPoint, { isWeighing: 0, weightUnit: 'ton' })).toBe(driverError);
  },
);
