/*
 * Checks rules of the trade pages as plain functions, without rendering anything: selecting a
 * brand, building a sale request, cleaning a valuation, and what an alliance order shows. The
 * cases start from shared constants and override only the fields they are about. The selection
 * functions return new arrays, so the result of an earlier step stays available for comparison.
 */
import { actionOf, type AllianceOrder, detailLinesOf, refundLabelOf } from './allianceOrders';
import { cleanValuation } from './parts/TruckValuationModal';
import { emptyBrandLevels, getNextNodes, selectNode, stepBack, toSaleRequestOrError } from './saleForm';

/**
 * Only the second brand goes down to a year, and it sits at index 1, so a `tagIndex` that was lost
 * and fell back to 0 would lead to the wrong series.
 */
const brandTree = [
  { id: 1, name: '甲牌', children: [{ id: 11, name: '一系' }] },
  { id: 2, name: '乙牌', children: [{ id: 21, name: '二系', children: [{ id: 211, name: '2020款' }] }] },
];
const photos = { headPicture: 'h', bodyPicture: 'b', mileagePicture: 'm' };
const form = { carType: 1, brand: emptyBrandLevels, licensingTime: '2020-05-18', mileage: '42.6', photos };
/**
 * Changes only `inputName`, so a level that was selected before keeps its `id` and `name`.
 */
const withTypedNames = (names: string[], levels = emptyBrandLevels) =>
  levels.map((level, index) => ({ ...level, inputName: names[index] ?? '' }));

test('selects brand, series and year one after the other, and undoes the selections one by one', () => {
  const levelsWithBrand = selectNode(emptyBrandLevels, brandTree[1], 1);
  const levelsWithSeries = selectNode(levelsWithBrand, getNextNodes(brandTree, levelsWithBrand)[0], 0);
  const levelsWithYear = selectNode(levelsWithSeries, getNextNodes(brandTree, levelsWithSeries)[0], 0);
  expect(levelsWithYear.map(({ name }) => name)).toEqual(['乙牌', '二系', '2020款']);
  expect(getNextNodes(brandTree, levelsWithYear)).toEqual([]);
  expect(stepBack(levelsWithYear)).toEqual(levelsWithSeries);
  expect(stepBack(stepBack(levelsWithYear))).toEqual(levelsWithBrand);
});

// In the first case '不算' is ignored because a selected name wins over a typed one, and
// `modelDepth` counts only selected levels: 1, with that brand's id 2. In the second case nothing
// is selected, so the depth is 0, and the empty year leaves the space at the end of the expected
// text.
test.each([
  [
    'series and year typed for a selected brand',
    withTypedNames(['不算', '老系', '老款'], selectNode(emptyBrandLevels, brandTree[1], 1)),
    1,
    '乙牌 老系 老款',
    2,
  ],
  ['everything typed', withTypedNames(['丙牌', '三系', '']), 0, '丙牌 三系 ', undefined],
])('sends the brand of a truck: %s', (_, brand, modelDepth, fullName, brandModelId) => {
  const truck = toSaleRequestOrError({ ...form, brand }) as Record<string, unknown>;
  expect([truck.brandName, truck.seriesName, truck.yearName].join(' ')).toBe(fullName);
  expect(truck).toMatchObject({ modelDepth, mileage: '42.6', ...photos });
  expect(truck.brandModelId).toBe(brandModelId);
  // The check above can't tell a missing key from an undefined one, so this one makes sure that
  // `modelName` is left out entirely.
  expect('modelName' in truck).toBe(brandModelId !== undefined);
});

test('reports missing fields in the order of the form', () => {
  // The date and all photos are missing here, but only the first message comes back.
  expect(toSaleRequestOrError({ ...form, licensingTime: '', photos: {} })).toBe('请填写上牌时间');
  expect(toSaleRequestOrError({ ...form, photos: {} })).toBe('请上传车头照');
  expect(toSaleRequestOrError({ ...form, photos: { headPicture: 'h', bodyPicture: 'b' } })).toBe('请上传里程照');
});

test.each([
  ['12345', '9999.99'],
  ['9999.995', '9999.99'],
  ['0.5.3', '0.53'],
  ['.8', '8'],
])('a valuation typed as %s becomes %s', (text, amount) => expect(cleanValuation(text)).toBe(amount));

/**
 * Each time is different, so a detail line that takes the wrong field fails.
 */
const times = { orderTime: 'T1', submitRefundTime: 'T2', cancelTime: 'T3', auditTime: 'T4', selfTime: 'T5' };
// An undefined action means that the order offers none. After a refused refund (1, 1, 2) the
// action is '录入核销' again, whereas a refused refund with return (1, 2, 2) has none.
test.each<[number, number, number, string, string | undefined, string[]]>([
  // status, refundType, refundStatus
  [1, 0, 0, '', '录入核销', ['提交订单时间: T1']],
  [1, 1, 1, '退款中', '审核', ['提交申请时间: T2']],
  [1, 1, 2, '拒绝退款', '录入核销', ['审核时间: T4']],
  [1, 2, 2, '拒绝退款退货', undefined, ['审核时间: T4']],
  [2, 2, 1, '退款退货中', '审核', ['提交申请时间: T2']],
  [2, 2, 3, '退款退货中', '确认退款退货', ['提交申请时间: T2']],
  [7, 2, 4, '交易关闭', undefined, ['审核时间: T4']],
  [4, 0, 0, '', undefined, ['核销时间: T5']],
  [5, 0, 0, '', undefined, ['取消时间: T3']],
])(
  'returns the label, action and detail lines of an order (status %i, refund type %i, refund status %i)',
  (status, refundType, refundStatus, label, action, detailLines) => {
    const order: AllianceOrder = { businessNo: 'B1', status, refundType, refundStatus, ...times };
    expect([refundLabelOf(order), actionOf(order), detailLinesOf(order)]).toEqual([label, action, detailLines]);
  },
);
