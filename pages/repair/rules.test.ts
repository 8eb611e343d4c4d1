/*
 * Tests the helper functions for orders, cards, balance changes and vehicles in one table. Each
 * row pairs a call with its expected result. The call is wrapped in a function so that it runs
 * inside its own test, and an exception fails that case alone.
 */
import { balanceChangeKindOf, getMonthDateTimeRange, toTypeCodes } from './changes';
import { emptyOrderForm, toOrderFilter, toOrderRequestOrError } from './orders';
import { canPay, isSharedCardDisabled, parseWriteOffNo, shareUsageOf, titleOf, toCardFaceProps } from './ownerCards';
import { filterByPlate } from './vehicles';

const items = [
  { repairPurposeId: '1', purposeName: '换胎' },
  { repairPurposeId: '2', purposeName: '电路' },
];
/**
 * The open end must become null in an order filter, while the start gains the time 00:00:00.
 */
const dateRange = { startTime: '2024-05-01', endTime: '' };
/**
 * The second number has a separator and a suffix, which a search must cope with. The third vehicle
 * has no number and is left out even by an empty search.
 */
const vehicles = [{ id: '1', carNo: '粤B12345' }, { id: '2', carNo: '粤B·12345挂' }, { id: '3' }];
/**
 * With `total` '12' and `mallBuy` 0.5 the amount must be 12.5, so the text has to be added as a
 * number and not joined.
 */
const shareRecord = { id: '', isLimit: 'Y', empowerNum: 2 };

// `%$` prints the number of the case. Edge cases include a February of 29 days, the amount '0.',
// which counts as zero, and a write-off number that itself contains a colon: 'A:1:2:B' gives
// '1:2'.
test.each([
  [() => toTypeCodes([5, 4]), [4, 6, 5]],
  [() => toTypeCodes(undefined), []],
  [
    () => getMonthDateTimeRange('2024-02-01 00:00'),
    { startTime: '2024-02-01 00:00:00', endTime: '2024-02-29 23:59:59' },
  ],
  [
    () =>
      balanceChangeKindOf({ code: 4 })?.toRows({
        businessDetailVO: { entVOList: [{ entName: 'A' }, { entName: 'B', money: 5 }] },
      })[5],
    ['金额', '5元'],
  ],

  [() => toOrderRequestOrError(emptyOrderForm, items), '请选择检修项'],
  [
    () => toOrderRequestOrError({ ...emptyOrderForm, selectedItemIds: ['2'], amount: '0.' }, items),
    '当前检修金额为0，请再次确认检修金额',
  ],
  // The station has deleted the selected item.
  [() => toOrderRequestOrError({ ...emptyOrderForm, selectedItemIds: ['9'], amount: '5' }, items), '请选择检修项'],
  [
    () => toOrderFilter(2, '云A', dateRange),
    expect.objectContaining({ carNo: '云A', time1: '2024-05-01 00:00:00', time2: null }),
  ],
  [
    () => toOrderFilter(1, '李', dateRange),
    expect.objectContaining({ carNo: null, userNameOrMobile: '李', time1: null, startTime: '2024-05-01 00:00:00' }),
  ],

  [() => filterByPlate(vehicles, '粤b • 123.45'), vehicles.slice(0, 2)],
  [() => filterByPlate(vehicles, '45·挂'), [vehicles[1]]],
  [() => filterByPlate(vehicles, ''), vehicles.slice(0, 2)],

  [() => parseWriteOffNo('A:1:2:B'), '1:2'],
  [() => parseWriteOffNo('A:1'), undefined],
  [() => toCardFaceProps({ id: '', nowAmount: 0, total: 25 }).amount, '¥ 25'],
  [() => isSharedCardDisabled({ id: '', type: 1, status: 'N' }), false],
  [() => isSharedCardDisabled({ id: '', type: 2, empowerStatus: 'N' }), true],
  [() => canPay({ id: '', status: 'Y', enterpriseStatus: 'N' }), false],
  [() => titleOf({ id: '', transactionType: 1, detail: '维修', verificationName: '某站' }), '维修-某站'],
  [
    () => shareUsageOf({ ...shareRecord, total: '12', mallBuy: 0.5 }),
    { spentAmount: 12.5, amountCaption: '累计核销(元)', countCaption: '已用次数(余2次)' },
  ],
])('the helper functions for repair orders and repair cards return the right value (case %$)', (getResult, expected) =>
  expect(getResult()).toEqual(expected),
);
