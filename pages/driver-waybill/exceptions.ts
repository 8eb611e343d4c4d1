import type { CurrentPosition } from '@/app/host';

/** What the reports of an exception need to know of its waybill. */
export type WaybillOfReport = { transportId?: string; transportNo?: string; carNo?: string };

export type ExceptionType = { id: string; abnormalType: string };

/** One report as the list and its page show it. */
export type ExceptionRecord = {
  id: string;
  abnormalType?: string;
  abnormalTime?: string;
  /** When it was reported. */
  createTime?: string;
  reason?: string;
  addressDetails?: string;
  /** 1 = waits for the company, 2 = handled. */
  auditStatus?: number;
  remark?: string;
  money?: number | string | null;
  proof?: string[] | null;
  videos?: string[] | null;
};

/** Where the exception happened, in the platform's names; nothing when the phone doesn't know. */
export const placeFields = (position?: CurrentPosition) =>
  position && {
    province: position.province,
    city: position.city,
    district: position.district,
    lat: position.latitude,
    lgt: position.longitude,
    addressDetails: position.addressDetail,
  };
