/*
 * Checks the small helpers that turn fuel cards, stations and transactions into display text, all
 * through one table. A row pairs a function with the value it must return. The call is wrapped in
 * a function so that it runs inside its own test, where an exception fails that case alone and not
 * the building of the table.
 */
import { formatCardNumber, usageOf } from '@/business/cards';
import { getMonthRange } from '@/business/oil';
import { formatDistance } from '@/business/stations';

import { formatRemainingTime } from './parts/CanOilStatusMask';
import { formatFuelPrice, formatOpeningHours, formatShellCardLabel, fuelPriceOf } from './shell';
import { displayFieldsOf } from './stations';
import { formatSignedAmount, formatTransactionAmount, titleOf } from './transactions';

// `toBe` compares without conversion, so the price 7.2 must come back as a number, not as text.
// Several rows pin a boundary: 1 km stays in kilometres while 0.9999 km becomes 999.90 metres; 26
// hours are not split into days; a negative remaining time shows as zero. With a quota, the
// caption gives what is left, 500 − 120.5 = 379.50. For fuel prices, a missing station gives
// `undefined`, but a station with a null price gives '--'. `%$` puts the number of the case into
// the test name.
test.each([
  [() => formatDistance(1), '距您:1.00公里'],
  [() => formatDistance(0.9999), '距您:999.90米'],
  [() => formatDistance(undefined), ''],
  [() => displayFieldsOf({ province: '云南省', city: '昆明市', address: '春雨路' }).address, '云南省昆明市春雨路'],
  [() => formatRemainingTime(90 * 60_000), '01时30分00秒'],
  [() => formatRemainingTime(26 * 3_600_000), '26时00分00秒'],
  [() => formatRemainingTime(-5), '00时00分00秒'],

  [() => titleOf({ id: '', transactionType: 1, detail: '加油', verificationName: '', oil: '92' }), '加油-92#'],
  [
    () => titleOf({ id: '', transactionType: 1, detail: '加油', verificationName: '西山站', oil: '92' }),
    '加油-西山站-92#',
  ],
  [() => titleOf({ id: '', transactionType: 3, detail: '加油' }), '配油'],
  [() => titleOf({ id: '', transactionType: 9, detail: '其他' }), '其他'],
  [() => formatSignedAmount('2', '100.00'), '-100.00'],
  [() => formatSignedAmount(undefined, '100.00'), '+100.00'],
  [() => formatTransactionAmount({ businessType: { code: 4 }, money: '-25.50' }), '¥25.50'],
  [() => formatTransactionAmount({ businessType: { code: 1 } }), '--'],
  [() => getMonthRange('2024-02').endTime, '2024-02-31 59:59'],

  [() => formatCardNumber('90 30 00 61 0'), '9030 0061 0'],
  [() => usageOf({ id: '', isQuota: 'Y', authBalance: 500, totalAmount: 120.5 }).amountCaption, '累计核销(余¥379.50)'],
  [() => usageOf({ id: '', isQuota: 'N', totalAmount: 120.5 }).amountCaption, '累计核销(元)'],
  [() => usageOf({ id: '', isLimit: 'Y', empowerNum: 4 }).countCaption, '已用次数(余4次)'],

  [() => formatShellCardLabel({ userAccountId: '', cardType: 2, cardNo: '90300018' }), '司机油卡 (0018)'],
  [() => formatShellCardLabel({ userAccountId: '', cardType: { code: 1 }, carNo: '云AD5821' }), '车辆油卡 (5821)'],
  [() => formatOpeningHours({ businessStartTime: '00:00:00', businessEndTime: '23:59:59' }), '24小时营业'],
  [() => formatOpeningHours({ businessStartTime: '00:00:00', businessEndTime: '23:58:59' }), '00:00:00-23:58:59'],
  [() => fuelPriceOf({ goodsPrice: { amount: 7.2 } }), 7.2],
  [() => formatFuelPrice({ goodsPrice: 7.1 }), 7.1],
  [() => formatFuelPrice({ goodsPrice: null }), '--'],
  [() => formatFuelPrice(undefined), undefined],
])('the helper functions for fuel cards and stations return the right value (case %$)', (getValue, expected) =>
  expect(getValue()).toBe(expected),
);
