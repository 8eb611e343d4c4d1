/*
 * Checks the rules for publishing a source and for adjusting a published one by calling the
 * functions directly, without rendering a screen. Carriers appear in two shapes: `buildCarrier`
 * makes the form's, with a numeric `assignType` and plates as strings, and `buildQuota` the
 * published one, with objects for both. `calculateRemainingCounts` is tested with either. In both
 * shapes, type 1 has no limit, type 2 is limited to a number and type 3 to named plates.
 */
import { mergeUsedAddresses } from './addressHistory';
import { validateCarCount } from './carCount';
import {
  assignQuotas,
  calculateRemainingCounts,
  createCarrier,
  exceedsTotal,
  markMissingFields,
  withChange,
} from './carriers';
import { type CarrierQuota, checkQuotas, createPlate, toPlatformQuotas, validateTotal, withLimitType } from './quotas';
import { createBlankAddress, createSourceForm, type SourceForm } from './sourceForm';
import { toSourceForm, toSourceRecord } from './sourceRecord';
import { validateSourceForm } from './validateSourceForm';

const place = { city: '昆明市', addressDetails: '货场路6号', loadingStartTime: '08:00', loadingEndTime: '18:00' };
/**
 * Passes validation as it stands, so each case overrides only the fields that it is about. The
 * days lie far ahead, because an end day in the past is refused. The unloading place needs no
 * hours.
 */
const completeForm: SourceForm = {
  ...createSourceForm(1, true),
  installAddressList: [{ ...createBlankAddress(1), ...place }],
  offAddressList: [{ ...createBlankAddress(2), city: '大理市' }],
  truckTypeRequests: [{ truckTypeId: '1' }],
  truckLengthRequests: [{ truckLengthId: '2' }],
  carQuota: '5',
  goodsTypeName: '水泥',
  packagingTypeName: '袋装',
  weight: '32',
  weightUnit: { code: 'ton' },
  freightUnit: { code: 'ton' },
  freightConsignorPer: '118',
  orderStartTime: '2099-12-23',
  orderEndTime: '2099-12-23',
  isWeighing: 2,
};
const buildCarrier = (assignType: number, carQuota: number, cars: string[] = []) => ({
  ...createCarrier(),
  enterpriseId: `${assignType}${carQuota}`,
  assignType,
  carQuota,
  cars,
});

// The first row proves that the base form is valid. Radii of exactly 5 and 20000 are accepted, and
// the radius is ignored while the fence is off. A quota of 9 in a total of 5 passes for type 1,
// and for type 3 with a single plate, because there the plates count. In the last row,
// `sourceType` 2 lifts the checks of weighing, deposit and oil card.
test.each<[string | undefined, Partial<SourceForm>]>([
  [undefined, {}],
  ['装货地址和时间信息必填', { installAddressList: [{ ...createBlankAddress(1), ...place, loadingEndTime: '' }] }],
  ['卸货地址信息不完整', { offAddressList: [...completeForm.offAddressList, createBlankAddress(2)] }],
  ['请设置围栏半径', { isOpenElectronicFence: true }],
  ['围栏半径不能小于5公里', { isOpenElectronicFence: true, electronicFenceRadius: '4.9' }],
  [undefined, { isOpenElectronicFence: true, electronicFenceRadius: '5' }],
  [undefined, { isOpenElectronicFence: true, electronicFenceRadius: '20000' }],
  ['围栏半径不能大于20000公里', { isOpenElectronicFence: true, electronicFenceRadius: '20000.1' }],
  [undefined, { electronicFenceRadius: '1' }],
  ['车型车长不完整', { truckLengthRequests: [] }],
  ['请填写总需车辆数', { carQuota: '' }],
  ['总需车辆数不能为 0', { carQuota: '0' }],
  [undefined, { carNums: [buildCarrier(1, 9), buildCarrier(3, 9, ['云AD5821'])] }],
  ['包装方式请输入10个字以内', { packagingTypeName: '一二三四五六七八九十一' }],
  ['货物信息不完整', { weight: '0' }],
  ['请填写运费', { freightConsignorPer: '' }],
  ['请填写运费', { freightConsignorPer: '0.00' }],
  [undefined, { freightConsignorPer: '', pricingType: 2 }],
  ['货物单位正在加载，请稍候', { freightUnit: undefined }],
  ['装货开始时间应小于装货结束时间', { orderStartTime: '2099-12-24' }],
  ['装货结束时间已过，请重新选择', { orderStartTime: '2020-12-23', orderEndTime: '2020-12-23' }],
  ['请选择是否填写装卸货重量', { isWeighing: 0 }],
  ['请填写订金金额', { isDeposit: true }],
  ['请填写油卡金额', { isOilCard: true }],
  ['油卡比例不能大于100%', { isOilCard: true, oilCardAmountType: [2], oilCardAmount: '130' }],
  [undefined, { isOilCard: true, oilCardAmountType: [1], oilCardAmount: '130' }],
  [undefined, { sourceType: 2, isWeighing: 0, isDeposit: true, isOilCard: true }],
])('checks a source before it is published and returns the problem, if any: %s', (errorMessage, changedFields) => {
  expect(validateSourceForm({ ...completeForm, ...changedFields }, true)?.text).toBe(errorMessage);
});

test('reports a carrier with too many vehicles in a dialog, and before any problem with the goods', () => {
  expect(validateSourceForm({ ...completeForm, carNums: [buildCarrier(2, 8)], weight: '' })).toMatchObject({
    showsDialog: true,
  });
});

// Three vehicles by number and two plates leave 5 of 10; the 9 next to the plates is ignored. A
// carrier without a limit can take the rest, which leaves 0. Quotas of 8 and 7 exceed the total,
// yet the result stops at 0 instead of -5.
test.each([
  [10, []],
  [5, [buildCarrier(2, 3), buildCarrier(3, 9, ['云AD5821', '云AF9036'])]],
  [0, [buildCarrier(2, 3), buildCarrier(1, 0)]],
  [0, [buildCarrier(2, 8), buildCarrier(2, 7)]],
])('calculates how many of ten vehicles still need a carrier: %i', (count, carNums) => {
  expect(calculateRemainingCounts(carNums, 10).unassignedCount).toBe(count);
});

test('a copied source loses its id and its loading days, while an edited one keeps its id', () => {
  // Status 5 differs from `unpublishedStatus`, so the days are dropped. The unloading place comes
  // first here, so the order in the record shows that places are sorted by type. The stored quota
  // of 9 disagrees with the two plates, so a saved 2 can only come from counting them.
  const form = toSourceForm({
    id: '7',
    status: { code: 5 },
    publishType: 2,
    orderStartTime: '2026-12-01 00:00:00',
    orderEndTime: '2026-12-02 23:59:59',
    orderSourceAddressRespons: [createBlankAddress(2), { ...createBlankAddress(1), id: 'A1', city: '昆明市' }],
    carNums: [
      {
        ...buildCarrier(3, 9),
        id: 'C1',
        carQuotaSur: 0,
        carQuotaSurplus: 1,
        assignType: { code: 3 },
        cars: [{ carNo: '云AD5821' }, { carNo: '云AF9036' }],
      },
      { ...buildCarrier(1, 1), id: 'C2', carQuotaSur: 0, assignType: { code: 1 }, cars: [] },
    ],
    carQuota: 9,
    isTax: { code: 0 },
    oilCardAmount: '30',
    oilCardAmountType: { code: 2 },
    freightUnit: { code: 'ton', name: '吨' },
  });
  expect([form.orderStartTime, form.orderEndTime]).toEqual(['', '']);

  const days = { orderStartTime: '2026-12-23', orderEndTime: '2026-12-23' };
  // Without an `id`, the carriers go through `copyCarrier`, which resets the surplus of 1 to 0.
  // Two plates out of nine vehicles leave 7 for the carrier without a limit.
  const record = toSourceRecord({ ...form, ...days }, { enterpriseId: '2002', status: 5 });
  expect(record).toMatchObject({
    id: '',
    orderStartTime: '2026-12-23 00:00:00',
    orderEndTime: '2026-12-23 23:59:59',
    orderSourceAddressRespons: [
      { type: 1, sort: 0, id: '' },
      { type: 2, sort: 1 },
    ],
    carNums: [{ assignType: 3, carQuota: 2, carQuotaSurplus: 0, cars: ['云AD5821', '云AF9036'] }, { carQuota: 7 }],
    isTax: 0,
    oilCardAmount: '30',
    oilCardAmountType: 2,
    freightUnit: 'ton',
    publishType: 2,
  });
  // With an `id`, the place A1 and the surplus survive, but the quotas are still recalculated.
  // Switching the oil card off empties the amount, although the form still holds "30".
  expect(toSourceRecord({ ...form, isOilCard: false }, { id: '7', status: 5 })).toMatchObject({
    id: '7',
    orderSourceAddressRespons: [{ id: 'A1' }, {}],
    carNums: [{ carQuotaSurplus: 1 }, { carQuota: 7 }],
    oilCardAmount: '',
  });
});

test('lists the ten most recently used addresses, newest first and without duplicates', () => {
  const buildAddress = (addressDetails: string | number) => ({
    ...createBlankAddress(1),
    addressDetails: String(addressDetails),
  });
  // The second list is in order of use, so its last entry is the newest. "3" occurs three times
  // but stays once, at the front. That leaves eleven places, and "9" drops off the end.
  const details = mergeUsedAddresses(
    Array.from({ length: 10 }, (_, index) => buildAddress(index)),
    [buildAddress(3), buildAddress('新'), buildAddress(3)],
  ).map(({ addressDetails }) => addressDetails);
  expect(details).toEqual(['3', '新', '0', '1', '2', '4', '5', '6', '7', '8']);
});

test('a carrier without a limit may provide all remaining vehicles', () => {
  const carriers = [buildCarrier(1, 0), buildCarrier(2, 3), buildCarrier(1, 0)];
  // 10 - 3 = 7, and both carriers without a limit get the full 7 rather than a share.
  expect(assignQuotas(carriers, 10).map(({ carQuota }) => carQuota)).toEqual([7, 3, 7]);
  expect([buildCarrier(2, 10), buildCarrier(2, 11), buildCarrier(1, 11)].map((row) => exceedsTotal(row, 10))).toEqual([
    false,
    true,
    false,
  ]);
  // Passing an `assignType` clears the number and the plates even if the type stays the same,
  // unlike `withLimitType`.
  expect(withChange(buildCarrier(3, 1, ['云AD5821']), { assignType: 3 })).toMatchObject({ carQuota: 0, cars: [] });
  expect(markMissingFields([buildCarrier(2, 4), buildCarrier(3, 0)])).toMatchObject([
    { isErrCars: false },
    { isErrCars: true },
  ]);
  expect(markMissingFields([buildCarrier(1, 0)])).toBeUndefined();
});

const buildQuota = (code: number, carQuota: number, carQuotaSur: number, plates: string[] = []): CarrierQuota => ({
  enterpriseId: '2002',
  enterpriseName: '滇通物流',
  id: `${code}-${carQuota}`,
  assignType: { code },
  carQuota,
  carQuotaSur,
  carQuotaSurplus: 0,
  cars: plates.map((carNo) => ({ carNo })),
});

// A total of 4 is below the five signed up; having carriers turns the toast into a dialog. The
// same two quotas in reverse order give different messages, because `validateTotal` stops at the
// first carrier with a problem. A limit equal to the carrier's own count, 3 and 3, is allowed.
test.each([
  [{ toast: '请填写总需车辆数' }, '', []],
  [{ toast: '总需车辆数不能为 0' }, '0', []],
  [{ toast: '修改总车数小于已报名车辆数' }, '4', []],
  [{ dialog: '修改车辆数不能小于总报名车数' }, '4', [buildQuota(1, 0, 0)]],
  [{ dialog: '单条车辆数不能大于总需要车辆数' }, '6', [buildQuota(2, 7, 0), buildQuota(2, 2, 3)]],
  [{ dialog: '单条车辆数不能小于单条已报车辆数' }, '6', [buildQuota(2, 2, 3), buildQuota(2, 7, 0)]],
  [{}, '6', [buildQuota(2, 3, 3)]],
])(
  'if five vehicles have signed up for a source, checks a new total and returns the problem, if any: %o',
  (error, total, quotas) => {
    expect(validateTotal(total, 5, quotas)).toEqual(error);
  },
);

test('first reports missing quotas, then quotas that are too small, then quotas that are too large', () => {
  const errors = checkQuotas([buildQuota(2, 9, 0), buildQuota(3, 0, 0)], 5);
  expect(errors.markedQuotas?.map(({ isErrCars }) => Boolean(isErrCars))).toEqual([false, true]);
  // The 9 that exceeds the total comes first in the list, yet the 1 below 2 is reported:
  // `checkQuotas` applies one rule to all carriers before the next rule.
  expect(checkQuotas([buildQuota(2, 9, 0), buildQuota(2, 1, 2)], 5).errorMessage).toBe(
    '单条指定车辆数不能小于单条已报名车数',
  );
  expect(checkQuotas([buildQuota(2, 9, 0)], 5).errorMessage).toBe('单条指定车辆数不能大于总车数');

  const quotas = [buildQuota(2, 3, 0), buildQuota(3, 0, 0, ['云AD5821', '云AF9036'])];
  expect(calculateRemainingCounts(quotas, 9).unassignedCount).toBe(4);
  expect(calculateRemainingCounts([...quotas, buildQuota(1, 0, 0)], 9).unassignedCount).toBe(0);
  expect(toPlatformQuotas(quotas)).toMatchObject([
    { assignType: 2, carQuota: 3 },
    { assignType: 3, carQuota: 2, cars: ['云AD5821', '云AF9036'] },
  ]);
});

// A valid total gives an empty string, not `undefined`. Entering the current total, 10, is refused
// as well.
test.each([
  ['3', '不能小于已报名车辆数'],
  ['10', '输入值和总需车辆数相同'],
  ['12', ''],
])(
  'if four of ten vehicles have signed up, checks the new total %s and returns the error message, if any: "%s"',
  (input, errorMessage) => {
    expect(validateCarCount(input, { carQuota: 10, carQuotaSign: 4, carQuotaSurplus: 6 })).toBe(errorMessage);
  },
);
test('counts an empty field as no vehicles', () => {
  expect(validateCarCount('', { carQuota: 10, carQuotaSign: 0, carQuotaSurplus: 10 })).toBe('输入值不能为0');
});

test('a carrier keeps its locked plates whichever type of limit the user selects', () => {
  const cars = [createPlate('云A1'), { carNo: '云A2', isLock: { code: 2 } }];
  const quota = { ...buildQuota(3, 2, 1), cars };
  // Selecting the current type returns the quota unchanged, so the unlocked plate stays too.
  expect(withLimitType(quota, 3).cars).toEqual(cars);
  // Switching to a number leaves `cars` alone; only the switch back to named plates filters out
  // the unlocked one.
  expect(withLimitType(withLimitType(quota, 2), 3).cars).toEqual([cars[1]]);
});
