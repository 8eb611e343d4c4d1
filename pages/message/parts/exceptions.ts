/*
 * Turns an exception report into captioned values for display. The report's `abnormalId` selects a
 * comparison, which names the two fields to read and their unit. Whether a comparison exists also
 * tells measured exceptions from those reported by a driver, and `getDetailRows` chooses its rows
 * by that.
 */
import type { ComparedValues, ExceptionReport } from '@/business/waybill/apiTypes';
import type { LabelRow } from '@/common';

type CaptionedField = readonly [caption: string, field: keyof ComparedValues];
type Comparison = { actual: CaptionedField; standard: CaptionedField; unit?: string };

const fuelComparison: Comparison = {
  actual: ['实际油耗', 'oilConsumption'],
  standard: ['标准油耗', 'standardOilConsumption'],
  unit: 'L/百公里',
};
const loadingComparison: Comparison = {
  actual: ['实际装货时间', 'loadTime'],
  standard: ['规定装货时间', 'standardLoadTime'],
};
const deliveryComparison: Comparison = {
  actual: ['实际送达时间', 'uploadTime'],
  standard: ['规定送达时间', 'standardUploadTime'],
};

export const fuelExceptionTypeId = 'oil123456';
/**
 * An id that is not listed here counts as a driver's report: its place and reason are shown, and
 * `operationsFor` offers to dispatch a vehicle. A new kind of measured exception therefore needs
 * an entry.
 */
const comparisons: Record<string, Comparison | undefined> = {
  [fuelExceptionTypeId]: fuelComparison,
  load444: loadingComparison,
  load666: loadingComparison,
  upload444: deliveryComparison,
  upload666: deliveryComparison,
};

/**
 * Returns the measured and the required value with their captions, or undefined for exceptions that a driver has
 * reported.
 */
export function comparisonOf(report: ExceptionReport) {
  const comparison = comparisons[report.abnormalId ?? ''];
  if (!comparison) return undefined;
  const toCaptionedValue = ([caption, field]: CaptionedField) => {
    const value = report[field] ?? '';
    // Only a missing or empty value becomes "-", without a unit. A fuel value of 0 still gives
    // "0L/百公里", which a plain truthiness test would lose.
    return { caption, value: value === '' ? '-' : `${value}${comparison.unit ?? ''}` };
  };
  return { actual: toCaptionedValue(comparison.actual), standard: toCaptionedValue(comparison.standard) };
}

/** Returns what happened, where, and to which cargo. */
export function getDetailRows(report: ExceptionReport): (LabelRow | false)[] {
  // A report with a group, even of one waybill, leaves out the four rows about a single waybill.
  // Rows that don't apply stay in the array as false.
  const isSingleWaybill = !report.groupAndWaybillVO?.length;
  const isDriverReport = !comparisonOf(report);
  return [
    ['所属路线', report.roadName],
    ['发生时间', report.abnormalTime],
    isSingleWaybill && ['运单号', report.transportNo],
    isSingleWaybill && ['起点', report.startAddress],
    isSingleWaybill && ['终点', report.endAddress],
    isSingleWaybill && ['货物', report.goodsName],
    isDriverReport && ['发生地点', report.addressDetails],
    isDriverReport && ['异常产生原因', report.reason],
  ];
}
