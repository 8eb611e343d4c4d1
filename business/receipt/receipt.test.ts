/*
 * Checks the receipt helpers with tables of inputs and expected results: net weights, config
 * codes, weight validation, stored items and messages about missing files. The largest tables
 * cover `mergeReceipts`, which combines the platform's current receipts with the user's own, using
 * earlier versions to tell who has changed what. The builders further down keep those tables
 * short, and the position that they give each card matters for the cases with deleted cards.
 */
import {
  calculateNetWeight,
  configCodeOf,
  getMissingFileMessages,
  toStoredItems,
  validateWeights,
} from '@/business/receipt';

import { mergeReceipts } from './versions';

// An empty weight counts as zero, so a tare of 3 alone gives "-3.000" and not an empty result. The
// result is a string with three decimals.
test.each([
  ['12.5', '', '12.500'],
  ['', '3', '-3.000'],
  ['30', '12.5', '17.500'],
  ['9.1', '9.1', '0.000'],
])('a gross weight of "%s" and a tare of "%s" give "%s" net', (gross, tare, net) =>
  expect(calculateNetWeight(gross, tare)).toBe(net),
);

// Without a `loadingStatus`, the status of unloading applies, so `{ waybillType: 1 }` gives the
// arrival code. Waybill type 3 has no code for status 1 and gives an empty string.
test.each([
  [{ waybillType: 1, loadingStatus: 1 }, 'waybillDepartReport'],
  [{ waybillType: 1 }, 'waybillArriveReport'],
  [{ waybillType: 2, loadingStatus: 2 }, 'shortBargeArriveReport'],
  [{ waybillType: 3, loadingStatus: 1 }, ''],
])('finds the configCode of a report (waybill: %j)', (waybill, code) => expect(configCodeOf(waybill)).toBe(code));

/**
 * `isWeighing: 1` without `isDaoduan` makes the weights required. The cases override single
 * settings from here.
 */
const weighedGoods = { isWeighing: 1, weightUnit: 'ton' };
const countedGoods = { isWeighing: 1, weightUnit: 'piece' };
// Columns: settings, weights, expected message, where undefined means that nothing is wrong.
// Optional weights are still checked once one is filled in: 49.5 without a tare is refused, but a
// gross weight of 0 counts as empty. A tare equal to the gross weight passes. 46300 is refused in
// tons and accepted in kilograms, and 10000 pieces pass as well. For pieces, the tare may stay
// empty, but the net amount may not.
test.each([
  [weighedGoods, {}, '毛重必传'],
  [weighedGoods, { roughWeight: '40', netWeight: '40.000' }, '皮重必传'],
  [weighedGoods, { roughWeight: '40', tarWeight: '40', netWeight: '0.000' }, undefined],
  [{ ...weighedGoods, isDaoduan: 1 }, {}, undefined],
  [{ ...weighedGoods, isWeighing: 0 }, {}, undefined],
  [{ ...weighedGoods, isWeighing: 0 }, { netWeight: '-34.255' }, '毛重不可小于皮重'],
  [{ ...weighedGoods, isWeighing: 0 }, { roughWeight: '49.5', netWeight: '49.500' }, '请同时填写毛重和皮重'],
  // A report without weights, as the platform returns it after the reviewer has rejected it.
  [{ ...weighedGoods, isWeighing: 0 }, { roughWeight: 0 }, undefined],
  // The slip is in kilograms.
  [weighedGoods, { roughWeight: '46300', tarWeight: '15300', netWeight: '31000.000' }, '毛重单位为吨，请核对'],
  [{ isWeighing: 0, weightUnit: 'Trip' }, { roughWeight: 1000, tarWeight: 15.3 }, '毛重单位为吨，请核对'],
  [
    { ...weighedGoods, weightUnit: 'kg' },
    { roughWeight: '46300', tarWeight: '15300', netWeight: '31000.000' },
    undefined,
  ],
  [countedGoods, {}, '毛重必传'],
  [countedGoods, { roughWeight: '120' }, '件数必传'],
  [countedGoods, { roughWeight: '120', tarWeight: '', netWeight: '120.000' }, undefined],
  [{ ...countedGoods, isWeighing: 0 }, { roughWeight: '10000', netWeight: '10000.000' }, undefined],
])('checks the weights in a report (settings: %j, weights: %j)', (requirements, card, message) =>
  expect(validateWeights(card, requirements)).toBe(message),
);

/**
 * The earlier version in the cases below. Each of them changes the receipt on one or both sides.
 */
const countedReceipt = { weightUnit: 'piece', roughWeight: '120', tarWeight: '0', netWeight: '120.000' };
// The net amount follows from the merged weights only where the sides differ: a gross weight of
// 130 from the user and a tare of 2 from the platform give 128.000, which neither side had. A net
// amount of 118 typed over unchanged weights survives, although 120 - 0 is 120.
test.each([
  ['the reviewer has typed the net amount directly', countedReceipt, { netWeight: '118' }, '118'],
  [
    'two people have each corrected one of the weights',
    { ...countedReceipt, tarWeight: '2', netWeight: '118.000' },
    { roughWeight: '130', netWeight: '130.000' },
    '128.000',
  ],
  [
    'two people have corrected a weight in the same way',
    { ...countedReceipt, roughWeight: '130', tarWeight: '12', netWeight: '118.000' },
    { roughWeight: '130', netWeight: '130.000' },
    '118.000',
  ],
])('merges changes to the piece count: %s', (_, currentReceipt, ownChanges, netWeight) =>
  expect(
    mergeReceipts(currentReceipt, { ...countedReceipt, ...ownChanges }, [countedReceipt]).mergedReceipts.netWeight,
  ).toBe(netWeight),
);

const createWeighingSlip = (fileUrl: string) => ({ itemName: '磅单', fileUrl });
/**
 * Numbers the cards by position, so that a card can still be recognized after others are deleted.
 */
const createReceipt = (...weights: number[]) => ({
  details: weights.map((roughWeight, index) => ({ originalIndex: index, roughWeight })),
});
/**
 * Taken from a list of three to keep `originalIndex` 2. `createReceipt(40, 42)` would number the
 * same card 1.
 */
const [, , thirdCard] = createReceipt(40, 41, 42).details;
// Columns: name, platform's receipts, user's receipts, earlier versions, merged result, fields in
// conflict. If both sides changed a field, the user's value wins and the field is reported. For
// weights, the net is recalculated instead: 41 - 16 = 25.000. A second earlier version stands for
// a report that may have been saved, so a current mileage of 6 is not taken for somebody else's
// change.
test.each<[string, current: object, own: object, earlier: object[], merged: object, conflictFields: string[]]>([
  ['somebody else has changed a field', { mileage: 7 }, { mileage: 5 }, [{ mileage: 5 }], { mileage: 7 }, []],
  ['the user has changed a field', { mileage: 5 }, { mileage: '6' }, [{ mileage: 5 }], { mileage: '6' }, []],
  [
    'the user and somebody else have changed the same field',
    { mileage: 7 },
    { mileage: '6' },
    [{ mileage: 5 }],
    { mileage: '6' },
    ['mileage'],
  ],
  [
    'the user undoes a change that the platform may have saved',
    { mileage: 6 },
    { mileage: 5 },
    [{ mileage: 5 }, { mileage: '6.0' }],
    { mileage: 5 },
    [],
  ],
  [
    'the user and somebody else have changed different weights',
    { roughWeight: 41, tarWeight: 15, netWeight: 26 },
    { roughWeight: 40, tarWeight: '16', netWeight: '24.000' },
    [{ roughWeight: 40, tarWeight: 15, netWeight: 25 }],
    { roughWeight: 41, tarWeight: '16', netWeight: '25.000' },
    ['netWeight'],
  ],
  [
    'the user and somebody else have replaced different photos',
    createWeighingSlip('a,x'),
    { ...createWeighingSlip('b,y'), localPaths: ',file:y' },
    [createWeighingSlip('a,b')],
    createWeighingSlip('x,y'),
    [],
  ],
  [
    // Numeric ids must keep their order.
    'the user has added a photo',
    createWeighingSlip('30,20'),
    createWeighingSlip('30,20,10'),
    [createWeighingSlip('30,20')],
    createWeighingSlip('30,20,10'),
    [],
  ],
  [
    'the user and somebody else have replaced photos in different items',
    { items: [createWeighingSlip('x'), createWeighingSlip('b')] },
    { items: [createWeighingSlip('a'), createWeighingSlip('y')] },
    [{ items: [createWeighingSlip('a'), createWeighingSlip('b')] }],
    { items: [createWeighingSlip('x'), createWeighingSlip('y')] },
    [],
  ],
  [
    'the user has deleted a card, and somebody else has changed the next one',
    createReceipt(40, 41, 50),
    { details: [createReceipt(40).details[0], thirdCard] },
    [createReceipt(40, 41, 42)],
    { details: [createReceipt(40).details[0], { ...thirdCard, roughWeight: 50 }] },
    [],
  ],
  [
    'the card that the user has deleted is already gone on the platform, and somebody else has changed the next one',
    createReceipt(40, 50),
    { details: [createReceipt(40).details[0], thirdCard] },
    [createReceipt(40, 41, 42)],
    createReceipt(40, 50),
    [],
  ],
  [
    'somebody else has deleted a different card than the user',
    createReceipt(40, 42),
    { details: createReceipt(40, 43).details },
    [createReceipt(40, 41, 42)],
    createReceipt(40, 43),
    ['details'],
  ],
  [
    'somebody else has deleted one of the cards that the user is correcting',
    createReceipt(40, 42),
    createReceipt(40, 41, 43),
    [createReceipt(40, 41, 42)],
    createReceipt(40, 41, 43),
    ['details'],
  ],
])(
  'merges changes to receipts: %s',
  (_, currentReceipts, ownReceipts, earlierVersions, mergedReceipts, conflictFields) => {
    const result = mergeReceipts(currentReceipts, ownReceipts, earlierVersions);
    // `toEqual` ignores properties that are undefined, so a merged receipt may contain such
    // fields.
    expect(result.mergedReceipts).toEqual(mergedReceipts);
    expect(result.conflicts.map(({ field }) => field)).toEqual(conflictFields);
  },
);

test('sends codes as numbers, leaves out local file paths, and lists the required items that have no files', () => {
  const photo = { itemName: '磅单', curName: '磅单', itemType: { code: 1, name: '图片' }, id: '7' };
  // The first item has a local path but no `fileUrl`, so it still counts as missing. The second
  // has plain codes instead of objects with names, and the third is optional.
  const items = [
    { ...photo, itemProperty: { code: 2, name: '必填' }, localPaths: 'file://a' },
    { curName: '装车', itemType: 2, itemProperty: 2 },
    { curName: '路况', itemType: 1, itemProperty: 1 },
  ];
  expect(getMissingFileMessages({ annexBusinessRelationList: items })).toEqual(['磅单的图片必填', '装车的视频必填']);
  expect(toStoredItems(items, 'waybillDepartReport')[0]).toEqual({
    ...photo,
    itemType: 1,
    itemProperty: 2,
    configCode: 'waybillDepartReport',
  });
});
