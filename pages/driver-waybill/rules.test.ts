/*
 * Pins down the rules for driver waybills as tables of inputs and results: which actions the list
 * offers, when a report may be sent or corrected, how freight and net weight are shown, and when a
 * draft is kept. The validators return the message for the user, or undefined if the report
 * passes. Each row expects one exact message, so rows with several gaps also fix which check comes
 * first.
 */
import type { ReceiptCardData } from '@/business/receipt';

import { validateContainerReport, validateCorrections, validateWaybillReport } from './checks';
import { loadDraftCards, saveDraft } from './draft';
import { formatFreight, formatNetWeight } from './freight';
import { getListActions, type ListAction } from './getListActions';

// The order within each expected array counts too, because `toEqual` compares arrays position by
// position. Status alone does not decide: at status 6, type 4 gives `editReports` but type 1 gives
// `exception`.
test.each<[status: number, waybillType: number, loadingStatus: number, ListAction[]]>([
  [0, 1, 1, []],
  [1, 1, 1, ['exception', 'report']],
  [2, 2, 2, ['report']],
  [1, 4, 5, ['report']],
  [2, 3, 4, ['exception']],
  [3, 3, 0, ['exception', 'editReports']],
  [4, 1, 0, ['viewReports', 'settlement']],
  [5, 1, 1, []],
  [6, 4, 0, ['editReports']],
  [6, 1, 0, ['exception']],
])(
  'offers the possible actions for a waybill: status %i, type %i, due report %i',
  (status, waybillType, loadingStatus, expectedActions) => {
    expect(getListActions({ transportId: '1', status, waybillType, loadingStatus })).toEqual(expectedActions);
  },
);

/**
 * The weights agree with each other: 40 - 15 = 25.000. They are strings, like typed input.
 */
const weights = { roughWeight: '40', tarWeight: '15', netWeight: '25.000' };
const ordinaryReport = { type: 1, waybillType: 1, isWeighing: 1, weightUnit: 'ton' };
const voucherReport = { ...ordinaryReport, type: 2, waybillType: 3, needReceipt: 1 };
const cardWithoutPhoto = { annexBusinessRelationList: [{ curName: '磅单', itemType: 1, itemProperty: 2 }] };

// A missing weight is reported before a missing item photo: `cardWithoutPhoto` alone gives 毛重必传,
// and asks for the photo only once the weights are there.
test.each([
  [{ ...voucherReport, details: [weights] }, '凭证必传'],
  [{ ...voucherReport, needReceipt: 2, details: [weights] }, undefined],
  [{ ...voucherReport, details: [{ fileUrl: 'a', roughWeight: '40' }] }, '皮重必传'],
  [{ ...ordinaryReport, details: [cardWithoutPhoto] }, '毛重必传'],
  [{ ...ordinaryReport, details: [{ ...cardWithoutPhoto, ...weights }] }, '请上传图片或视频'],
  [{ ...ordinaryReport, details: [weights] }, undefined],
])('checks a new report for missing data', (report, errorMessage) =>
  expect(validateWaybillReport(report)).toBe(errorMessage),
);

// Messages for vouchers name the place and the card, counted from 1 within its own report: the
// voucher report that comes second in the form still gives 第1单.
test.each([
  [
    [
      {
        ...voucherReport,
        details: [
          { fileUrl: 'a', ...weights },
          { fileUrl: 'b', roughWeight: '1' },
        ],
      },
    ],
    '收货单第2单皮重必传',
  ],
  // A tare that the driver has typed, and one that the platform has stored.
  [[{ ...voucherReport, details: [{ fileUrl: 'a', ...weights, tarWeight: '0' }] }], '收货单第1单皮重必传'],
  [[{ ...voucherReport, details: [{ fileUrl: 'a', ...weights, tarWeight: 0 }] }], undefined],
  [
    [
      { ...ordinaryReport, details: [weights] },
      { ...voucherReport, details: [weights] },
    ],
    '收货单第1单票据必传',
  ],
  [[{ ...voucherReport, type: 5, details: [{}] }], '回箱地第1单票据必传'],
  [[{ ...ordinaryReport, details: [{ ...cardWithoutPhoto, ...weights }] }], '请上传图片或视频'],
  [[{ type: 3, waybillType: 4, details: [{ fileUrl: 'a', boxNo: '48372165' }] }], '箱号不正确'],
  [[{ type: 5, waybillType: 4, details: [{ fileUrl: 'a' }] }], undefined],
  [[{ ...voucherReport, details: [] }], undefined],
])('checks corrected reports for missing and invalid data', (reports, errorMessage) =>
  expect(validateCorrections(reports)).toBe(errorMessage),
);

// '12.3456' has seven characters like the valid '4837216', so a check of the length alone would
// fail here.
test.each([
  [3, {}, '请上传箱号图片'],
  [4, { fileUrl: 'a', boxNo: '483' }, '箱号不正确'],
  [4, { fileUrl: 'a', boxNo: '12.3456' }, '箱号不正确'],
  [4, { fileUrl: 'a', boxNo: '4837216' }, undefined],
  [5, { fileUrl: 'a' }, undefined],
])('checks the photo and the container number in a report of type %i: %j', (type, card, errorMessage) => {
  expect(validateContainerReport({ type, details: [card] })).toBe(errorMessage);
});

// The same amounts show at status 3 but are hidden at status 2. At status 4, zeros become '-',
// even as the strings '0' and '0.00'.
test.each([
  [{ status: 2, totalFeightFee: 3776, netWeight: '31.96' }, '--', '0.00吨'],
  [{ status: 4, totalFeightFee: '0', netWeight: '0.00' }, '-', '-'],
  [{ status: 3, totalFeightFee: 3776, netWeight: '31.96' }, '3776', '31.96吨'],
  [{ status: 1, pricingType: 2 }, '电话议价', '0.00吨'],
])('shows the freight and the weight of a waybill: %j', (waybill, freight, weight) => {
  expect(formatFreight(waybill)).toBe(freight);
  expect(formatNetWeight({ ...waybill, weightUnit: 'Trip' }, ['0.00', ''])).toBe(weight);
});

// A unit, zero weights such as '0.000' and an item with only a name do not count as filled in.
test.each<[isKept: boolean, ReceiptCardData]>([
  [true, { fileUrl: 'p1' }],
  [true, { tarWeight: '16.6' }],
  [true, { mileage: '84620' }],
  [true, { boxNo: '4837216' }],
  [true, { annexBusinessRelationList: [{ itemName: '铅封号', value: 'A12' }] }],
  [
    false,
    { weightUnit: 'ton', roughWeight: '0', netWeight: '0.000', annexBusinessRelationList: [{ itemName: '磅单' }] },
  ],
])('keeps a draft only if the driver has filled in something (%s: %j)', (isKept, card) => {
  // All rows share one id, and the blank card comes last, so a draft left by an earlier row must
  // not come back for it.
  saveDraft('G1', [card]);
  expect(loadDraftCards('G1')).toEqual(isKept ? [card] : undefined);
});
