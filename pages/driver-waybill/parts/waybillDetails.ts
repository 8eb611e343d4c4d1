/*
 * Describes a waybill with its driver-side details. `roads`, `status` and `freightUnit` are taken
 * out of `Waybill` before they are declared again, because an intersection would combine both
 * declarations instead of replacing the first.
 */
import type { Amount, CodeField } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import type { Waybill } from '@/business/waybill';

export type DriverWaybillDetails = Omit<Waybill, 'roads' | 'status' | 'freightUnit'> & {
  status?: number;
  creteTime?: string; // sic
  transports?: { transportNo?: string }[] | null;
  /** Only for combined road and rail transport: 1 = door to station. */
  sourceModel?: number;
  goodsTypeName?: string;
  weight?: Amount;
  weightUnit?: CodeField<string>;
  netWeight?: Amount;
  freightUnit?: CodeField<string>;
  freightDriverPer?: Amount;
  roads?: FreightAddress[] | null;
  loadingEndTime?: string | null;
};
