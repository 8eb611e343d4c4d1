import type { Amount } from '@/app/utils';
import type { DateRange } from '@/common';

import type { Bill, CompanyParams, WaybillCost } from './settlements';

/** A company that the user's company deals with. */
type Party = { enterpriseId: string; enterpriseName: string };
export type StateOption = { code: string | number; name: string };
type SettlementRequest = {
  waybillIds: string[];
  /** Both are the user's own company, which pays. */
  enterpriseId?: string;
  enterprisePay?: string;
  userId?: string;
  /** `terminalCode` and `authCode` in app/config. */
  appCode: string;
  authCode: string;
};

/** The dates are those on which the settlement was confirmed. */
export type BillFilter = Partial<DateRange> & CompanyParams;
/**
 * The dates are those on which the waybills were completed. `freightState` or `serviceState`, depending on the list:
 * 1 = not settled yet, 2 = settled, or empty.
 */
export type CostFilter<StateField extends string> = Partial<DateRange> &
  CompanyParams &
  Record<StateField, number | ''>;

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Returns the freight to pay. It is settled by `supply.confirmSettlement`. */
    'supply.applySettlement'(request: SettlementRequest): Reply<{ freightTotal: Amount }>;
    /** `payPicId`: the file ids of the vouchers, joined by commas. */
    'supply.confirmSettlement'(request: { waybillIds: string[]; enterprisePay?: string; payPicId: string }): Reply;
    'supply.getCarStateCarManager'(request?: NoFields): Reply<StateOption[]>;
    'supply.getEquipmentStateCarManager'(request?: NoFields): Reply<StateOption[]>;
    /** Returns the vouchers of a bill, as file ids joined by commas. */
    'supply.getPayPicById'(request: { id: string }): Reply<{ payPicId?: string | null }>;
    /** The carriers that a publisher has to pay. */
    'supply.queryCarryEnterpriseId'(request?: NoFields): Reply<Party[]>;
    /** The publishers that pay a carrier. */
    'supply.queryConsignEnterprise'(request?: NoFields): Reply<Party[]>;
  }
  interface ListServices {
    'supply.pageWaybillFreightBill'(params: BillFilter): Bill[];
    'supply.pageWaybillServiceBill'(params: BillFilter): Bill[];
    'supply.queryWaybillFreight'(params: CostFilter<'freightState'>): WaybillCost[];
    'supply.queryWaybillService'(params: CostFilter<'serviceState'>): WaybillCost[];
    /** `id` is the id of the bill. */
    'supply.waybillsOfFreightBill'(params: { id: string }): WaybillCost[];
    'supply.waybillsOfServiceBill'(params: { id: string }): WaybillCost[];
  }
}
