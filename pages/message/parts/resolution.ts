import type { ExceptionDriver, ExceptionReport } from '@/business/waybill/apiTypes';

import { comparisonOf } from './exceptions';

export type Vehicle = { carId: string; carNo: string };

/** How the company is going to handle an exception. */
export type ExceptionResolution = { operation?: number; vehicle?: Vehicle; drivers: ExceptionDriver[]; remark: string };

export const confirmationOperationCode = 4;
export const dispatchOperationCode = 1;
export const maxDrivers = 2;
export const maxRemarkLength = 50;

/**
 * Returns the possible ways to handle an exception. A vehicle can only be dispatched for a problem that a driver has
 * reported.
 */
export const operationsFor = (report: ExceptionReport) => [
  { name: '确定处理', value: confirmationOperationCode },
  ...(comparisonOf(report) ? [] : [{ name: '派车', value: dispatchOperationCode }]),
];

/** Returns an error message for the first missing field, or an empty string if the form is complete. */
export function validateResolution({ operation, vehicle, drivers }: ExceptionResolution) {
  if (!operation) return '请选择对应操作';
  if (operation !== dispatchOperationCode) return '';
  if (!vehicle?.carNo) return '请选择安排车辆';
  return drivers.length ? '' : '请选择司机';
}

/** Returns the new selection after the user has tapped a driver. */
export function toggleDriver(drivers: ExceptionDriver[], { id, name, mobile }: ExceptionDriver) {
  if (drivers.some((driver) => driver.id === id)) return drivers.filter((driver) => driver.id !== id);
  return drivers.length < maxDrivers ? [...drivers, { id, name, mobile }] : drivers;
}

/** Returns the report to send. It leaves out the selected vehicle if the user then decided not to dispatch one. */
export function toResolvedReport(
  report: ExceptionReport,
  { operation, vehicle, drivers, remark }: ExceptionResolution,
): ExceptionReport {
  const dispatchesVehicle = operation === dispatchOperationCode;
  return {
    ...report,
    remark,
    operation,
    driver: dispatchesVehicle ? drivers : [],
    operationCarNo: dispatchesVehicle ? vehicle?.carNo : '',
    auditStatus: 2,
  };
}
