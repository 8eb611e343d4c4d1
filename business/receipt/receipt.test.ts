import { configCodeOf, missingFiles, netOf, storedItems, weightProblem } from '@/business/receipt';

import { mergedReceipts } from './versions';

test.each([
  ['12.5', '', '12.500'],
  ['', '3', '-3.000'],
  ['30', '12.5', '17.500'],
  ['9.1', '9.1', '0.000'],
])('of %s gross and %s tare remain %s', (rough, tare, net) => expect(netOf(rough, tare)).toBe(net));

test.each([
  [{ waybillType: 1, loadingStatus: 1 }, 'waybillDepartReport'],
  [{ waybillType: 1 }, 'waybillArriveReport'],
  [{ waybillType: 2, loadingStatus: 2 }, 'shortBargeArriveReport'],
  [{ waybillType: 3, loadingStatus: 1 }, ''],
])('the items of %j stand under "%s"', (waybill, code) => expect(configCodeOf(waybill)).toBe(code));

const weighed = { isWeighing: 1, weightUnit: 'ton' };
const counted = { isWeighing: 1, weightUnit: 'piece' };
test.each([
  [weighed, {}, '毛重必传'],
  [weighed, { roughWeight: '40', netWeight: '40.000' }, '皮重必传'],
  [weighed, { roughWeight: '40', tarWeight: '40', netWeight: '0.000' }, undefined],
  [{ ...weighed, isDaoduan: 1 }, {}, undefined],
  [{ ...weighed, isWeighing: 0 }, {}, undefined],
  [{ ...weighed, isWeighing: 0 }, { netWeight: '-34.255' }, '毛重不可小于皮重'],
  [{ ...weighed, isWeighing: 0 }, { roughWeight: '49.5', netWeight: '49.500' }, '请同时填写毛重和皮重'],
  // What a refusal has left of a report in which nothing was weighed.
  [{ ...weighed, isWeighing: 0 }, { roughWeight: 0 }, undefined],
  [counted, {}, '毛重必传'],
  [counted, { roughWeight: '120' }, '件数必传'],
  [counted, { roughWeight: '120', tarWeight: '', netWeight: '120.000' }, undefined],
  [{ ...counted, isWeighing: 0 }, { roughWeight: '120', netWeight: '120.000' }, undefined],
])('with %j a report of %j is held back by %s', (guide, card, problem) =>
  expect(weightProblem(card, guide)).toBe(problem),
);

const pieces = { weightUnit: 'piece', roughWeight: '120', tarWeight: '0', netWeight: '120.000' };
test.each([
  ['its reviewer has typed', pieces, { netWeight: '118' }, '118'],
  [
    'two people have corrected by its weights',
    { ...pieces, tarWeight: '2', netWeight: '118.000' },
    { roughWeight: '130', netWeight: '130.000' },
    '128.000',
  ],
  [
    'follows from a weight that both have corrected alike',
    { ...pieces, roughWeight: '130', tarWeight: '12', netWeight: '118.000' },
    { roughWeight: '130', netWeight: '130.000' },
    '118.000',
  ],
])('a number of pieces that %s is kept', (_, now, typed, netWeight) =>
  expect(mergedReceipts(now, { ...pieces, ...typed }, [pieces]).merged.netWeight).toBe(netWeight),
);

const slip = (fileUrl: string) => ({ itemName: '磅单', fileUrl });
const cards = (...weights: number[]) => ({ details: weights.map((roughWeight, place) => ({ place, roughWeight })) });
const [, , third] = cards(40, 41, 42).details;
test.each<[string, now: object, mine: object, others: object[], merged: object, clashes: string[]]>([
  ['others have changed', { mileage: 7 }, { mileage: 5 }, [{ mileage: 5 }], { mileage: 7 }, []],
  ['the user has typed', { mileage: 5 }, { mileage: '6' }, [{ mileage: 5 }], { mileage: '6' }, []],
  ['both have changed', { mileage: 7 }, { mileage: '6' }, [{ mileage: 5 }], { mileage: '6' }, ['mileage']],
  [
    'he sets back what may have arrived',
    { mileage: 6 },
    { mileage: 5 },
    [{ mileage: 5 }, { mileage: '6.0' }],
    { mileage: 5 },
    [],
  ],
  [
    'follows from a weight of each',
    { roughWeight: 41, tarWeight: 15, netWeight: 26 },
    { roughWeight: 40, tarWeight: '16', netWeight: '24.000' },
    [{ roughWeight: 40, tarWeight: 15, netWeight: 25 }],
    { roughWeight: 41, tarWeight: '16', netWeight: '25.000' },
    ['netWeight'],
  ],
  ['is a photo among others', slip('a,x'), { ...slip('b,y'), localPaths: ',file:y' }, [slip('a,b')], slip('x,y'), []],
  ['is a photo whose id is a number', slip('30,20'), slip('30,20,10'), [slip('30,20')], slip('30,20,10'), []],
  [
    'is a photo of another item',
    { items: [slip('x'), slip('b')] },
    { items: [slip('a'), slip('y')] },
    [{ items: [slip('a'), slip('b')] }],
    { items: [slip('x'), slip('y')] },
    [],
  ],
  [
    'stands behind a deleted card',
    cards(40, 41, 50),
    { details: [cards(40).details[0], third] },
    [cards(40, 41, 42)],
    { details: [cards(40).details[0], { ...third, roughWeight: 50 }] },
    [],
  ],
  [
    'stands behind a card that is deleted there as well',
    cards(40, 50),
    { details: [cards(40).details[0], third] },
    [cards(40, 41, 42)],
    cards(40, 50),
    [],
  ],
  [
    'stood on another card than the one that he has deleted',
    cards(40, 42),
    { details: cards(40, 43).details },
    [cards(40, 41, 42)],
    cards(40, 43),
    ['details'],
  ],
  [
    'stood on cards of which somebody else has deleted one',
    cards(40, 42),
    cards(40, 41, 43),
    [cards(40, 41, 42)],
    cards(40, 41, 43),
    ['details'],
  ],
])('receipts meet where what %s', (_, now, mine, others, merged, clashes) => {
  const found = mergedReceipts(now, mine, others);
  expect(found.merged).toEqual(merged);
  expect(found.clashes.map(({ field }) => field)).toEqual(clashes);
});

test('items are sent with bare codes and without thumbnails; the required ones without files are named', () => {
  const photo = { itemName: '磅单', curName: '磅单', itemType: { code: 1, name: '图片' }, id: 7 };
  const items = [
    { ...photo, itemProperty: { code: 2, name: '必填' }, localPaths: 'file://a' },
    { curName: '装车', itemType: 2, itemProperty: 2 },
    { curName: '路况', itemType: 1, itemProperty: 1 },
  ];
  expect(missingFiles({ annexBusinessRelationList: items })).toEqual(['磅单的图片必填', '装车的视频必填']);
  expect(storedItems(items, 'waybillDepartReport')[0]).toEqual({
    ...photo,
    itemType: 1,
    itemProperty: 2,
    configCode: 'waybillDepartReport',
  });
});
