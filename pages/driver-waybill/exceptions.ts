import type { CurrentPosition } from '@/app/host';

import type { NewException } from './apiTypes';

/** The fields of a waybill that its exception reports need. */
export type WaybillReference = { transportId?: string; transportNo?: string; carNo?: string };

/**
 * Returns where the exception happened, under the platform's field names, or undefined if the phone has no position.
 */
export const toPositionFields = (position?: CurrentPosition): Partial<NewException> | undefined =>
  position && {
    province: position.province,
    city: position.city,
    district: position.district,
    lat: position.latitude,
    lgt: position.longitude,
    addressDetails: position.addressDetail,
  };
