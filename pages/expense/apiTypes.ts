import type { Amount } from '@/app/utils';
import type { AnnexItem } from '@/business/receipt';

import type { CostRecord, CostTypeRow } from './costs';

type CostId = Pick<CostRecord, 'costVerifyId' | 'costOilId'>;
type CostWithWaybills = CostRecord & { transportNoList: string[] | null };

/** A cost that a driver reports. The place is missing if the phone has no position. */
type NewCost = {
  costTypeId: string;
  money: string;
  costTime: string;
  /** The photos, videos and other details that the platform asks for. */
  annexBusinessRelationList: AnnexItem[];
  address?: string;
  lat?: number;
  lgt?: number;
};
export type NewExpense = NewCost & { costDescribe?: string };
/** `oilCount` contains litres, also for urea. */
export type NewFuelCost = NewCost & {
  oilCount?: string;
  price?: Amount;
  costAddress?: string | null;
  mileage?: string;
};

/** A label that classifies the costs of one type. */
export type CostLabel = {
  labelValue?: string;
  /** The label's code, which is also in `code`. */
  labelValueCode?: string;
  code?: string;
  costVerifyLabelValueId?: string;
};

/** A filter for a driver's own costs. The dates are "YYYY-MM-DD". */
type OwnCostFilter = {
  time1: string;
  time2: string;
  /** The state of the company's review: one of `reviewStateCodes`. */
  applyState?: string | number;
  /** 1 = the company refunds the cost, 2 = it does not. */
  whetherReimburse?: string | number;
  /** The kind of cost: see `auditTabs`. */
  costTypeParentCode?: string;
};
/** A filter for the costs that a company reviews. The dates are "YYYY-MM-DD", or empty. */
type ReviewedCostFilter = { carNo?: string; time1?: string; time2?: string };
type ExpenseFilter = ReviewedCostFilter & {
  /** Ids of cost types, and values of `reviewStateCodes`. Both are joined by commas. */
  costTypeIds?: string;
  applyStateList?: string;
  /** The kind of cost: see `auditTabs`. */
  costTypeParentCode: string;
};
/** The same for fuel and urea, whose service expects lists. */
type FuelCostFilter = ReviewedCostFilter & { costTypeIds?: (string | number)[]; applyStateList?: (string | number)[] };

// Fuel costs have their own services. Besides those with `Oil` in their name, these are `expense.queryPassVerify` and
// `expense.queryRefuseVerify`.
declare module '@/app/api/apiTypes' {
  interface Services {
    'expense.passVerify'(request: CostRecord): Reply;
    'expense.queryCostOilRecordDetail'(request: { costOilId?: string }): Reply<CostRecord>;
    /** `costTypeParentCodes` contains kinds of costs, such as "oilCost". `type` is always 1. */
    'expense.queryCostTypeList'(request: { costTypeParentCodes: string[]; type: number }): Reply<CostTypeRow[]>;
    'expense.queryPassVerify'(request: CostWithWaybills): Reply;
    'expense.queryRefuseVerify'(request: { costOilId?: string; verifyRemark: string }): Reply;
    'expense.refuseVerify'(request: { costVerifyId?: string; verifyRemark: string }): Reply;
    'expense.updateCostOilRecord'(request: CostWithWaybills): Reply;
    'expense.updateCostVerifyRecord'(request: CostWithWaybills): Reply;
    'fleet.pageVerifyLabelValue'(request: { code?: string; costTypeId?: string }): Reply<{ list?: CostLabel[] | null }>;
    /** Returns the fuel cards of a vehicle that have this label. */
    'fleet.queryCardByLabelValue'(request: { carNo?: string; labelValueCode: string }): Reply<{ cardNo: string }[]>;
    'fleet.queryCostTypeList'(request: NoFields): Reply<CostTypeRow[]>;
    'supply.addCostOilRecord'(request: NewFuelCost): Reply;
    'supply.addCostVerifyRecord'(request: NewExpense): Reply;
    'supply.cancelCostOilRecord'(request: CostId): Reply;
    'supply.cancelCostVerifyRecord'(request: CostId): Reply;
    'supply.queryCostOilRecordDetail'(request: CostId): Reply<CostRecord>;
    'supply.queryCostVerifyRecordDetatil'(request: CostId): Reply<CostRecord>;
  }
  interface ListServices {
    'expense.pageAlreadyVerifyRecord'(params: FuelCostFilter): CostRecord[];
    'expense.pageCostOilRecord'(params: OwnCostFilter): CostRecord[];
    'expense.pageCostVerifyRecord'(params: ExpenseFilter): CostRecord[];
    'expense.pageVerifyRecord'(params: OwnCostFilter): CostRecord[];
    'expense.queryInfoByCarNo'(params: { carNo?: string }): { carNo?: string; carId?: string }[];
    /** `param` is a part of a name or of a mobile number. */
    'expense.queryListDriver'(params: { param?: string }): { name?: string; mobile?: string; userId?: string }[];
  }
}
