import type { CurrentPosition } from '@/app/host';

/** The fields of a waybill that its exception reports need. */
export type WaybillReference = { transportId?: string; transportNo?: string; carNo?: string };

/** An exception report, as shown in the list and on its own page. */
export type ExceptionRecord = {
  id: string;
  abnormalType?: string;
  abnormalTime?: string;
  /** When the exception was reported. */
  createTime?: string;
  reason?: string;
  addressDetails?: string;
  /** 1 = waiting for the company, 2 = handled. */
  auditStatus?: number;
  remark?: string | null;
  money?: number | string | null;
  proof?: string[] | null;
  videos?: string[] | null;
};

/**
 * Returns where the exception happened, under the platform's field names, or undefined if the phone has no position.
 */
export const toPositionFields = (position?: CurrentPosition) =>
  position && {
    province: position.province,
    city: position.city,
    district: position.district,
    lat: position.latitude,
    lgt: position.longitude,
    addressDetails: position.addressDetail,
  };
