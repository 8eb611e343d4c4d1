/*
 * Checks the contract form's validation and editing rules, the merging of edits by two people, the
 * address history and two display formats. Most tests pass plain objects to a function and compare
 * what comes back, and some feed one result into the next call. The history test differs: it goes
 * through `AsyncStorage` and expects to start without stored places.
 */
import type { Party, TransportContract } from '@/business/contracts/apiTypes';
import { orderFieldGroups } from '@/business/freight';
import { mergeChanges } from '@/common';

import { formatContractLossTerms, toPercentage } from './contract';
import {
  contractFieldGroups,
  createDefaultContract,
  validateContract,
  withNewParty,
  withPlace,
  withSelectedRegion,
  withStreet,
  withUpdatedCustomer,
} from './contractForm';
import { addToHistory, loadHistory, parseHistory } from './releaseAddress';

const joinPartyNames = (parties: readonly Party[] = []) => parties.map(({ signerType }) => signerType).join('');

test('reports the missing data of a new contract one field at a time', () => {
  // Each entry pairs the message expected before its fields are filled in with the fields that
  // make the message go away, so the entries must stay in the order in which `validateContract`
  // reports. A freight price of '0' counts as filled in, and a loss charge of '0' needs no unit.
  const steps: [string, TransportContract][] = [
    ['请输入合同名称', { contractName: '年度合同' }],
    ['请选择客户名', { custName: '云岭建材' }],
    ['请选择装货地', { provinceFrom: '云南省' }],
    ['请选择卸货地', { provinceTo: '云南省' }],
    ['请选择货物', { goodsName: '水泥' }],
    ['请填写总货量', { totalWeightWay: 2 }],
    ['请填写运费单价', { amountPer: '0' }],
    ['损耗费不能为空', { deductibleMode: 1, lossesAmount: '380' }],
    ['损耗单位不能为空', { lossesAmount: '0' }],
  ];
  let contract = createDefaultContract();
  for (const [errorMessage, fields] of steps) {
    // The check comes before the merge because the message describes the contract without this
    // step's fields.
    expect(validateContract(contract)).toBe(errorMessage);
    contract = { ...contract, ...fields };
  }
  expect(validateContract(contract)).toBe('');
});

test('allows ten parties; a new party gets the name of a removed one, not a name that is in use', () => {
  let parties = createDefaultContract().signerList ?? [];
  // `withNewParty` returns nothing usable once the list is full, which ends the loop. `parties` is
  // assigned only after that test, so it keeps the last full list.
  for (let newParties = withNewParty(parties); newParties; newParties = withNewParty(parties)) parties = newParties;
  expect(joinPartyNames(parties)).toBe('甲乙丙丁戊己庚辛壬癸');
  // Removing 丙 leaves nine names. The freed name is used again, but at the end of the list and not
  // in its old position.
  const remainingParties = parties.filter(({ signerType }) => signerType !== '丙');
  expect(joinPartyNames(withNewParty(remainingParties))).toBe('甲乙丁戊己庚辛壬癸丙');
  expect(parties[1]).toMatchObject({ signSquare: '乙方', signType: '乙方' });
  expect(parties[2]).toMatchObject({ signSquare: '丙', signerListType: '丙' });
});

test('a new place clears the coordinates of the previous one; picking a region keeps the street', () => {
  const storedContract: TransportContract = {
    latFrom: 24.79,
    lgtFrom: 102.58,
    addressDetailsFrom: '货场路6号',
    latTo: 25,
  };
  // The county is left open here, which has to empty the stored district instead of keeping an
  // outdated one.
  const list = [
    { type: 'province', name: '云南省', id: '530000' },
    { type: 'city', name: '昆明市', id: '530100' },
    { type: 'county', name: '', id: undefined },
  ] as const;
  // The spread turns the readonly tuple into an ordinary array.
  const contractWithNewRegion = withSelectedRegion(storedContract, 'From', [...list]);
  expect(contractWithNewRegion).toMatchObject({
    cityFrom: '昆明市',
    districtIdFrom: '',
    addressDetailsFrom: '货场路6号',
    latFrom: '',
  });
  const contractWithNewPlace = withPlace(contractWithNewRegion, 'From', {
    province: '云南省',
    addressDetails: '海湖路18号',
  });
  // The new place has no city, so 昆明市 from the step before must be emptied as well. `latTo` stays
  // 25 because only the "From" side is edited.
  expect(contractWithNewPlace).toMatchObject({
    cityFrom: '',
    addressDetailsFromAlias: '海湖路18号',
    lgtFrom: '',
    latTo: 25,
  });
  // Changing just the street also clears both coordinates of that side, since they belong to the
  // old address.
  expect(withStreet(storedContract, 'From', '海湖路18号')).toMatchObject({ latFrom: '', lgtFrom: '', latTo: 25 });
});

test("ignores changes to another customer's contacts", () => {
  const contract = { custId: '1', cargoOwnerVO: { businessName: '陈志远' } };
  // `toBe` compares identity: for another customer the very same object must come back, not an
  // equal copy.
  expect(withUpdatedCustomer(contract, { id: '2', businessName: '别人' })).toBe(contract);
  expect(withUpdatedCustomer(contract, { id: '1', businessName: '陈静' }).cargoOwnerVO?.businessName).toBe('陈静');
});

/**
 * Only "ton" has a name here. Other codes, such as "%", are returned as they are, and a missing
 * code becomes empty text.
 */
const getUnitLabel = (code?: string | null) => (code === 'ton' ? '吨' : (code ?? ''));
test.each([
  [{ deductibleMode: 1, deductibleNum: 2, lossesAmount: 100 }, '按数量:2吨，损耗费:100元/吨'],
  [{ deductibleMode: 1, deductibleNum: '5', lossesAmount: '0' }, '按数量:5吨'],
  [{ deductibleMode: 2, deductibleNum: 0.3, deductibleUnit: '%', lossesAmount: '' }, '按比例:0.3%'],
  [{ deductibleMode: 3, deductibleNum: 1, lossesAmount: 9 }, '不计损耗'],
  [{}, ''],
])('describes the terms for cargo that is lost on the way: %j', (terms, text) => {
  // The terms are spread last, so a row can replace the default units: 0.3 with "%" reads
  // "按比例:0.3%". A charge of '0' or '' leaves out the part about the charge.
  expect(formatContractLossTerms({ deductibleUnit: 'ton', lossesUnit: 'ton', ...terms }, getUnitLabel)).toBe(text);
});

type Fields = Record<string, unknown>;
/**
 * Both people start editing from these values.
 */
const initialTerms: Fields = {
  totalWeightWay: 1,
  weightTotal: 600,
  deductibleMode: 1,
  deductibleNum: 2,
  deductibleUnit: 'ton',
  lossesAmount: 100,
  lossesUnit: 'ton',
};
/**
 * The charge and its unit change together. Combining one person's 120 with the other's unit would
 * turn 120 per ton into 120 per trip.
 */
const chargePerTrip = { lossesAmount: 4000, lossesUnit: 'Trip' };
const allowanceInKilos = { deductibleNum: 500, deductibleUnit: 'kg' };
// If both people change the same group, the own change wins and the whole group keeps its old
// unit. In "different loss terms" they change two separate groups, so both changes survive.
test.each<
  [string, groups: readonly (readonly string[])[], ownChanges: Fields, otherChanges: Fields, expectedChanges: Fields]
>([
  ["a contract's charge for losses", contractFieldGroups, { lossesAmount: 120 }, chargePerTrip, { lossesAmount: 120 }],
  ["a contract's loss allowance", contractFieldGroups, { deductibleNum: 3 }, allowanceInKilos, { deductibleNum: 3 }],
  ["an order's loss allowance", orderFieldGroups, { deductibleNum: 3 }, allowanceInKilos, { deductibleNum: 3 }],
  [
    'different loss terms',
    contractFieldGroups,
    { deductibleNum: 3 },
    chargePerTrip,
    { deductibleNum: 3, ...chargePerTrip },
  ],
  [
    "a contract's total, which somebody else has made unlimited",
    contractFieldGroups,
    { weightTotal: 800 },
    { totalWeightWay: 2, weightTotal: '' },
    { weightTotal: 800 },
  ],
])(
  'an amount keeps the unit it was typed for if two people edit %s',
  (_, groups, ownChanges, otherChanges, expectedChanges) => {
    // The first argument holds the values with the other person's changes. The second holds the
    // common starting values and the own form, whose difference is the own change.
    const mergedTerms = mergeChanges(
      { ...initialTerms, ...otherChanges },
      { initialValues: initialTerms, formValues: { ...initialTerms, ...ownChanges } },
      groups,
    );
    expect(mergedTerms).toEqual({ ...initialTerms, ...expectedChanges });
  },
);

test('a place that is chosen again moves to the end of the history; invalid stored data counts as an empty history', async () => {
  // The calls are awaited one by one because each reads the whole list and writes it back;
  // parallel calls could overwrite each other's additions.
  for (const street of ['货场路', '海湖路', '货场路']) await addToHistory({ street });
  expect((await loadHistory()).map(({ street }) => street)).toEqual(['海湖路', '货场路']);
  // The three inputs are valid JSON that isn't an array, broken JSON, and no stored value.
  expect(['{"a":1}', 'broken[', null].map(parseHistory)).toEqual([[], [], []]);
});

test.each([
  [150, 600, '25.0'],
  [0, 600, '0'],
  [150, 0, '0'], // a contract without a limit
])('returns the share of a contract that is transported: %i of %i', (transportedQuantity, total, percentage) => {
  // 150 of 600 is 25.0 percent. If either number is 0, the result is a plain '0' without a
  // decimal, which also covers division by zero.
  expect(toPercentage(transportedQuantity, total)).toBe(percentage);
});
