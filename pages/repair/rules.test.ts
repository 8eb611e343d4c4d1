import { codesOf, kindOf, wholeMonth } from './changes';
import { newOrder, orderFields, orderOf } from './orders';
import { faceOf, isDisabled, shareUsage, titleOf, writeOffNo } from './ownCards';
import { matching } from './vehicles';

const items = [
  { repairPurposeId: '1', purposeName: '换胎' },
  { repairPurposeId: '2', purposeName: '电路' },
];
const days = { startTime: '2024-05-01', endTime: '' };
const trucks = [{ id: '1', carNo: '粤B12345' }, { id: '2', carNo: '粤B·12345挂' }, { id: '3' }];
const share = { id: '', isLimit: 'Y', empowerNum: 2 };

test.each([
  [() => codesOf([5, 4]), [4, 6, 5]],
  [() => codesOf(undefined), []],
  [() => wholeMonth('2024-02-01 00:00'), { startTime: '2024-02-01 00:00:00', endTime: '2024-02-29 23:59:59' }],
  [
    () =>
      kindOf({ code: 4 })?.rows({ businessDetailVO: { entVOList: [{ entName: 'A' }, { entName: 'B', money: 5 }] } })[5],
    ['金额', '5元'],
  ],

  [() => orderOf(newOrder, items), '请选择检修项'],
  [() => orderOf({ ...newOrder, chosen: ['2'], amount: '0.' }, items), '当前检修金额为0，请再次确认检修金额'],
  [() => orderOf({ ...newOrder, chosen: ['9'], amount: '5' }, items), '请选择检修项'], // the station has deleted the item
  [
    () => orderFields(2, '云A', days),
    expect.objectContaining({ carNo: '云A', time1: '2024-05-01 00:00:00', time2: null }),
  ],
  [
    () => orderFields(1, '李', days),
    expect.objectContaining({ carNo: null, userNameOrMobile: '李', time1: null, startTime: '2024-05-01 00:00:00' }),
  ],

  [() => matching(trucks, '粤b • 123.45'), trucks.slice(0, 2)],
  [() => matching(trucks, '45·挂'), [trucks[1]]],
  [() => matching(trucks, ''), trucks.slice(0, 2)],

  [() => writeOffNo('A:1:2:B'), '1:2'],
  [() => writeOffNo('A:1'), undefined],
  [() => faceOf({ id: '', nowAmount: 0, total: 25 }).amount, '¥ 25'],
  [() => isDisabled({ id: '', type: 1, status: 'N' }), false],
  [() => isDisabled({ id: '', type: 2, empowerStatus: 'N' }), true],
  [() => titleOf({ id: '', transactionType: 1, detail: '维修', verificationName: '某站' }), '维修-某站'],
  [
    () => shareUsage({ ...share, total: '12', mallBuy: 0.5 }),
    { spentAmount: 12.5, amountCaption: '累计核销(元)', countCaption: '已用次数(余2次)' },
  ],
])('the helper functions for repair orders and repair cards return the right value (case %$)', (said, expected) =>
  expect(said()).toEqual(expected),
);
