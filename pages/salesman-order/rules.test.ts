/*
 * Tests the rules of the order and cargo source forms without rendering any screen. Stored
 * records, contracts and sources go through the conversion functions, and the results are compared
 * with the expected form or the record to send. The validation tests start from a complete `order`
 * or `source` and override a few fields per row, so an error can be traced to those fields. These
 * base records are shared, so the functions under test must return new objects rather than change
 * their input.
 */
import dayjs from 'dayjs';

import type { LinkableContract } from '@/business/contracts/apiTypes';
import { createAddress } from '@/business/freight';

import { type SourceForm, toPlatformSource, toSourceForm, validateSource, withCustomer } from './goodsSource';
import {
  type OrderForm,
  toOrderForm,
  toPlatformOrder,
  validateOrderForm,
  withContract,
  withCustomer as withOrderCustomer,
  withoutContract,
  withSource,
} from './orderForm';
import { formatGoods } from './parts/details';

/**
 * A loading place that passes validation: it has a region and both ends of its loading period.
 */
const place = { province: '云南省', loadingStartTime: '08:00', loadingEndTime: '18:00' };
/**
 * Dates are relative to the current day, so the checks for past dates don't expire.
 */
const dayFromToday = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

/**
 * Passes validation unchanged, which the first row of the next table confirms. The start date lies
 * three days back and the end date two days ahead, so copying the order must treat them
 * differently.
 */
const order: OrderForm = {
  orderMode: 1,
  custName: '昆明钢铁',
  loadAddress: [{ ...place, id: '1' }],
  unLoadAddress: [{ province: '云南省', id: '2' }],
  vehicleType: [{ id: '1', name: '平板' }],
  vehicleLength: [{ id: 'l6', name: '13米' }],
  goodsTypeName: '水泥',
  packagingTypeName: '袋装',
  orderStartTime: dayFromToday(-3),
  orderEndTime: dayFromToday(2),
  weight: '32',
  weightUnit: 'ton',
  freightConsignorPer: '126',
  freightDriverPer: '118',
  deductibleMode: 1,
  lossesAmount: '380',
  lossesUnit: 'ton',
};

// The expected message comes first, and '' means valid. The row with an incomplete second loading
// place and no weight also fixes the order of the checks: the route is reported before the weight.
// Vehicle length is required in mode 1 but not in mode 2. A loss unit is needed only with a loss
// amount, and not in deductible mode 3. A fuel card value of 500 is accepted with code 1, but with
// code 2 it counts as a percentage and exceeds 100. A customer id without a name is enough, as is
// a name without an id.
test.each<[string, Partial<OrderForm>]>([
  ['', {}],
  ['请填写完整的装货路线信息', { loadAddress: [place, createAddress(1)], weight: '' }],
  ['卸货地址不能为空', { unLoadAddress: [createAddress(2)] }],
  ['请选择完整的用车需求', { vehicleLength: [] }],
  ['', { vehicleLength: [], orderMode: 2 }],
  ['请选择完整的货物信息', { packagingTypeName: '' }],
  ['损耗单位不能为空', { lossesUnit: '' }],
  ['', { lossesUnit: '', lossesAmount: '' }],
  ['', { lossesUnit: '', deductibleMode: 3 }],
  ['运费（司机）不能为空', { freightDriverPer: '' }],
  ['', { oilCardMoney: '500', oilCardAmountType: { code: 1 } }],
  ['油卡比例不能大于100%', { oilCardMoney: '500', oilCardAmountType: { code: 2 } }],
  ['请选择客户名', { custId: '', custName: '' }],
  ['', { custId: '3001', custName: undefined }],
])('checks an order and returns the error message, if any: "%s"', (errorMessage, changedFields) => {
  expect(validateOrderForm({ ...order, ...changedFields })).toBe(errorMessage);
});

test('a copied order has no number, state or past dates; an edited order keeps them', () => {
  const storedOrder = { ...order, orderId: '6101', orderNo: 'DD1', status: 2 };
  // "align" makes the new order a copy of an existing one.
  const copy = toOrderForm(storedOrder, 'add', 'align');
  // Only the start date is cleared, because the end date is still in the future.
  expect(copy).toMatchObject({
    goodsTypeName: '水泥',
    orderStartTime: '',
    orderEndTime: dayFromToday(2),
    loadAddress: [place],
  });
  expect(copy).not.toHaveProperty('orderId');
  expect(copy).not.toHaveProperty('status');
  // The stored loading place has id "1"; a copy must not refer to that record.
  expect(copy.loadAddress[0].id).toBe('');
  // Editing keeps the past start date too, as well as the ids of the places.
  expect(toOrderForm(storedOrder, 'edit')).toMatchObject(storedOrder);
});

test.each(['edit', 'add'])(
  'in the "%s" form, an order without a fuel card type gets the type that the form shows',
  (type) => {
    // Covers a missing, a null and a set type. The first two must become code 1, while code 2 must
    // survive.
    const getFormFuelCardType = (oilCardAmountType?: { code: number } | null) =>
      toOrderForm({ ...order, oilCardMoney: 200, oilCardAmountType }, type, 'align').oilCardAmountType;
    expect([getFormFuelCardType(), getFormFuelCardType(null), getFormFuelCardType({ code: 2 })]).toMatchObject([
      { code: 1 },
      { code: 1 },
      { code: 2 },
    ]);
  },
);

// Stored points hold their contact in `name` and `mobile`, while the form reads `linkMan` and
// `linkMobile`. Without this mapping the contact would be lost on opening the form.
test.each(['edit', 'add'])('the "%s" form keeps the contacts of a stored order', (type) => {
  const storedOrder = { ...order, unLoadAddress: [{ ...place, name: '段玉梅', mobile: '13987650022' }] };
  const [point] = toOrderForm(storedOrder, type, 'align').unLoadAddress;
  expect(point).toMatchObject({ linkMan: '段玉梅', linkMobile: '13987650022' });
});

// Converts in both directions: the source becomes an order form, and the form becomes the record
// to send.
test('an order takes its customer, places and goods from its cargo source', () => {
  const source = {
    id: '7602',
    sourceCode: 'HY7602',
    ownerId: '3001',
    ownerName: '昆明钢铁',
    installAddressList: [place, place],
    offAddressList: [place, place],
    goodsTypeName: '钢材',
  };
  const sentRecord = toPlatformOrder(toOrderForm(source, 'add', 'source'));
  expect(sentRecord).toMatchObject({ sourceId: '7602', custId: '3001', custName: '昆明钢铁', goodsTypeName: '钢材' });
  // `type` separates loading (1) from unloading (2), but `sort` runs on across both lists. With
  // two places each, unloading therefore starts at 3 instead of 1.
  expect([...sentRecord.loadAddress, ...sentRecord.unLoadAddress].map(({ type, sort }) => [type, sort])).toEqual([
    [1, 1],
    [1, 2],
    [2, 3],
    [2, 4],
  ]);
});

// Each row gives a contract and what must be left after linking and then removing it. A contract
// with only a number filled in nothing, so goods and places stay. With a goods name, the goods are
// cleared. With a starting province, the goods and the loading places are cleared, and one blank
// place remains.
test.each([
  ['none', { contractNo: 'HT1' }, { goodsTypeName: '水泥', loadAddress: [place] }],
  ['goods', { contractNo: 'HT1', goodsName: '钢材' }, { goodsTypeName: '', loadAddress: [place] }],
  [
    'goods and places',
    { contractNo: 'HT1', provinceFrom: '云南省' },
    { goodsTypeName: '', loadAddress: [createAddress(1)] },
  ],
])(
  'removing a contract from an order clears the fields that the contract filled in: %s',
  (_, contract, expectedFields) => {
    // The same contract is passed to both calls, since its fields decide what is cleared.
    expect(withoutContract(withContract(order, contract), contract)).toMatchObject({
      contractNo: '',
      ...expectedFields,
    });
  },
);

// The customer's id decides: the same id keeps both links, while another id or an empty one
// removes them. Linking a source of another customer sets the new source but drops the contract,
// which belonged to the previous customer.
test('changing the customer of an order removes its contract and its cargo source', () => {
  const links = { contractNo: 'HT1', contractName: '钢材合同', sourceId: '7601', sourceCode: 'HY7601' };
  const linkedOrder = { ...order, custId: '3001', custName: '昆明钢铁', ...links };
  const noLinks = { contractNo: '', contractName: '', sourceId: '', sourceCode: '' };
  expect(withOrderCustomer(linkedOrder, { id: '3001', name: '昆明钢铁' })).toMatchObject(links);
  expect(withOrderCustomer(linkedOrder, { id: '3002', name: '何永昌' })).toMatchObject({ custId: '3002', ...noLinks });
  expect(withOrderCustomer(linkedOrder, { id: '', name: '' })).toMatchObject(noLinks);
  expect(withSource(linkedOrder, { id: '7602', ownerId: '3002' })).toMatchObject({ sourceId: '7602', contractNo: '' });
});

// The columns are the case, the contract's customer, its contacts, and the expected business
// contact and follower count. The order starts with customer 3001, a business contact and one
// follower. For the same customer, missing contacts keep the order's own; for customer 3002, they
// must be cleared, so that no contact of the old customer remains.
test.each([
  ["a contract without contacts leaves the order's contacts unchanged", '3001', null, '杨雪松', 1],
  [
    "a contract with empty contacts leaves the order's contacts unchanged",
    '3001',
    { businessName: null, followerVOList: [] },
    '杨雪松',
    1,
  ],
  [
    "a contract with a different business contact replaces all the order's contacts",
    '3001',
    { businessName: '马文军' },
    '马文军',
    0,
  ],
  [
    "a contract without a business contact leaves the order's business contact unchanged",
    '3001',
    { followerVOList: [{}, {}] },
    '杨雪松',
    2,
  ],
  ["another customer's contract without contacts clears the order's contacts", '3002', null, '', 0],
  [
    "another customer's contract without a business contact clears the order's business contact",
    '3002',
    { followerVOList: [{}, {}] },
    '',
    2,
  ],
])('linking an order to a contract: %s', (_, custId, cargoOwnerVO, businessName, followerCount) => {
  const orderWithContacts = { ...order, custId: '3001', businessName: '杨雪松', followerVOList: [{ name: '周海波' }] };
  const contractFields = { contractNo: 'HT2', contractName: '水泥合同' };
  // The starting province makes this more than a contract with just a number, which would leave
  // the order's other fields alone.
  const contract = { ...contractFields, provinceFrom: '云南省', custId, cargoOwnerVO } as LinkableContract;
  const linkedOrder = withContract(orderWithContacts, contract);
  expect(linkedOrder).toMatchObject(contractFields);
  expect([linkedOrder.businessName, linkedOrder.followerVOList?.length]).toEqual([businessName, followerCount]);
});

// The contract's number also serves as its name when it has none. `toEqual` proves that nothing
// else changed. Adding a goods name replaces the goods, but still not the customer or the places.
test('a contract that has only a number leaves the rest of the order as it was entered', () => {
  const enteredOrder = { ...order, custId: '3001', custName: '昆明钢铁', sourceId: '7601' };
  const contractFields = { contractNo: 'WL1', contractName: 'WL1' };
  expect(withContract(enteredOrder, { contractNo: 'WL1' })).toEqual({ ...enteredOrder, ...contractFields });
  expect(withContract(enteredOrder, { contractNo: 'WL1', goodsName: '石膏' })).toMatchObject({
    ...contractFields,
    custId: '3001',
    loadAddress: enteredOrder.loadAddress,
    goodsTypeName: '石膏',
  });
});

/**
 * Starts from `toSourceForm`, so the form's defaults are included. The unloading place has no
 * period, and the source is still valid: only loading places need one.
 */
const source: SourceForm = {
  ...toSourceForm({ custName: '昆明钢铁', ownerId: '3001' }, 'add'),
  loadAddress: [place],
  unLoadAddress: [{ province: '云南省' }],
  parentGoodsTypeName: '钢材',
  packagingTypeName: '捆装',
  consignorType: 2,
};

// The second row lacks both a customer and places, and expects the message about the customer,
// which is checked first.
test.each<[string, Partial<SourceForm>]>([
  ['', {}],
  ['请选择客户名', { custName: '', loadAddress: [] }],
  ['请填写完整的路线信息', { loadAddress: [{ ...place, loadingEndTime: '' }] }],
  ['请填写完整的路线信息', { unLoadAddress: [createAddress(2)] }],
  ['请选择完整的货物信息', { consignorType: undefined }],
])('checks a cargo source and returns the error message, if any: "%s"', (errorMessage, changedFields) => {
  expect(validateSource({ ...source, ...changedFields })).toBe(errorMessage);
});

test('changing the customer of a source clears its places; selecting the same customer keeps them', () => {
  expect(withCustomer(source, { id: '3001', name: '昆明钢铁' }).loadAddress).toEqual([place]);
  // Places belong to a customer, so a new customer leaves a single blank loading place.
  const changedSource = withCustomer(source, { id: '3002', name: '何永昌' });
  expect(changedSource).toMatchObject({ ownerId: '3002', custName: '何永昌', loadAddress: [{ province: '' }] });
});

// The form uses other field names than the stored record: `ownerName` becomes `custName`, and
// `goodsTypeName` becomes `parentGoodsTypeName`. When sending, the places move back to
// `installAddressList` and get their type and position.
test('a stored source is sent with its id, and with its places in the fields that the platform expects', () => {
  const storedSource = { id: '7601', ownerName: '何永昌', goodsTypeName: '石膏', installAddressList: [place] };
  const sentRecord = toPlatformSource(toSourceForm(storedSource, 'edit'));
  expect(sentRecord).toMatchObject({ id: '7601', custName: '何永昌', parentGoodsTypeName: '石膏' });
  expect(sentRecord.installAddressList).toMatchObject([{ ...place, type: 1, sort: 1 }]);
  expect(sentRecord).not.toHaveProperty('loadAddress');
});

// The consignor type may be a number or a string. Without one, its part disappears together with
// its separator.
test.each([
  [1, '水泥 | 直接货主 | 袋装'],
  ['2', '水泥 | 信息部 | 袋装'],
  [undefined, '水泥 | 袋装'],
])('goods with the consignor type %s are shown as "%s"', (consignorType, text) => {
  expect(formatGoods({ goodsTypeName: '水泥', consignorType, packagingTypeName: '袋装' })).toBe(text);
});
