import type { LabelRow } from '@/common';

/** A driver of a vehicle, as named in a report. */
export type Driver = { id: string; name?: string; mobile?: string };
export type GroupedWaybill = { startAddress?: string; endAddress?: string; goodsName?: string };

/** A problem with a waybill that the platform has detected or the driver has reported. */
export type ExceptionReport = {
  id?: string;
  /** The type of the exception. `abnormalType` is the name that the user sees. */
  abnormalId?: string;
  abnormalType?: string;
  /** 1 = not handled yet, 2 = handled. */
  auditStatus?: number;
  carNo?: string;
  trailerNo?: string;
  /** 2 = the exception is about the trailer. */
  carTypes?: { code?: number } | null;
  createTime?: string;
  abnormalTime?: string;
  roadName?: string;
  addressDetails?: string;
  reason?: string;
  driverName?: string;
  driverMobile?: string;
  transportNo?: string;
  startAddress?: string;
  endAddress?: string;
  goodsName?: string;
  /** File ids. */
  pictures?: string[] | null;
  videos?: string[] | null;
  groupAndWaybillVO?: { waybillList?: GroupedWaybill[] | null }[] | null;
  waybillNo?: string;
  remark?: string | null;
  operation?: number | null;
  driver?: Driver[] | null;
  operationCarNo?: string | null;
  userName?: string;
  operationTime?: string;
} & Measured;

type Measured = {
  oilConsumption?: number | string;
  standardOilConsumption?: number | string;
  loadTime?: string;
  standardLoadTime?: string;
  uploadTime?: string;
  standardUploadTime?: string;
};

type Side = readonly [caption: string, field: keyof Measured];
type Kind = { actual: Side; standard: Side; unit?: string };

const fuel: Kind = {
  actual: ['实际油耗', 'oilConsumption'],
  standard: ['标准油耗', 'standardOilConsumption'],
  unit: 'L/百公里',
};
const loading: Kind = { actual: ['实际装货时间', 'loadTime'], standard: ['规定装货时间', 'standardLoadTime'] };
const delivery: Kind = { actual: ['实际送达时间', 'uploadTime'], standard: ['规定送达时间', 'standardUploadTime'] };

export const fuelKind = 'oil123456';
const measuredKinds: Record<string, Kind | undefined> = {
  [fuelKind]: fuel,
  load444: loading,
  load666: loading,
  upload444: delivery,
  upload666: delivery,
};

/**
 * Returns the measured and the required value with their captions, or undefined for exceptions that a driver has
 * reported.
 */
export function comparisonOf(report: ExceptionReport) {
  const kind = measuredKinds[report.abnormalId ?? ''];
  if (!kind) return undefined;
  const shown = ([caption, field]: Side) => {
    const value = report[field] ?? '';
    return { caption, value: value === '' ? '-' : `${value}${kind.unit ?? ''}` };
  };
  return { actual: shown(kind.actual), standard: shown(kind.standard) };
}

/** Returns what happened, where, and to which cargo. */
export function factsOf(report: ExceptionReport): (LabelRow | false)[] {
  const single = !report.groupAndWaybillVO?.length;
  const reported = !comparisonOf(report);
  return [
    ['所属路线', report.roadName],
    ['发生时间', report.abnormalTime],
    single && ['运单号', report.transportNo],
    single && ['起点', report.startAddress],
    single && ['终点', report.endAddress],
    single && ['货物', report.goodsName],
    reported && ['发生地点', report.addressDetails],
    reported && ['异常产生原因', report.reason],
  ];
}
