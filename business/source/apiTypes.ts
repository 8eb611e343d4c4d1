import type { RouteParams } from '@/app/navigation';
import type { DateRange } from '@/common';

import type { SourceFilterOption } from './filter';
import type { CarriedSource, SourceRecord, StoredSource } from './source';

export type SignUpParty = {
  /** Id of the source. */
  id: string;
  enterpriseId?: string;
  userId?: string;
  /** `terminalCode` and `authCode` in app/config. */
  appCode: string;
  authCode: string;
};
type SignUpRequest = SignUpParty & {
  /** Plates. */
  carNoList: string[];
  /** Where the phone is. Only drivers send it. */
  lat?: number;
  lgt?: number;
};
/** If a driver has to pay a deposit, `jumpData` is the payment order for the payment page. */
type SignUpResult = {
  whetherSuccess?: boolean;
  resultMessage?: string;
  jumpData?: RouteParams['FactoringCashier']['payParam'] | null;
};

/** A filter for the sources that are still available. The dates are the period in which the cargo is loaded. */
type AvailableSourceFilter = Partial<DateRange> & {
  startAddress?: string;
  endAddress?: string;
  truckLengthIds?: string[];
  truckTypeIds?: string[];
};
type CarriedSourceFilter = {
  /** 1 = completed, 2 = not completed yet. */
  status?: number | '';
  /** 1 = forwarded to drivers, 2 = not forwarded. */
  isForward?: string | number;
  startAddress?: string;
  endAddress?: string;
  /** The name of the company that has published the source. */
  enterpriseTy?: string;
  goodsName?: string;
  /** The period in which the user's company took on the source. */
  cyTime1?: string;
  cyTime2?: string;
  /** Always empty. */
  keyword?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'supply.allCarLength'(request?: NoFields): Reply<SourceFilterOption[]>;
    'supply.allCarModel'(request?: NoFields): Reply<SourceFilterOption[]>;
    /** Returns whether a position is in the area where drivers can sign up for a source. */
    'supply.checkElectricFence'(request: { lat: number; lgt: number; sourceId: string }): Reply<boolean>;
    /** Signs up vehicles for a source (抢单). */
    'supply.competeOrder'(request: SignUpRequest): Reply<SignUpResult>;
    /** Returns how many vehicles the company can still sign up. */
    'supply.getCarQuotaSurplus'(request: SignUpParty): Reply<number>;
    /** For a company that transports the source's cargo. */
    'supply.queryCyOrderSourceDetailById'(request: { id: string }): Reply<StoredSource>;
    /** For a driver. */
    'supply.queryDriverSourceDetailById'(request: { id?: string }): Reply<SourceRecord>;
    /** For the publisher or, with `mark` 1, for a company that may sign up its vehicles. */
    'supply.queryOrderSourceDetailById'(request: { id?: string; mark?: number }): Reply<StoredSource>;
    /** Marks the message about a source as read. `id` is the id of the source. */
    'supply.updateMessageReadStatus'(request: { id?: string }): Reply;
  }
  interface ListServices {
    'supply.pageCyOrderSource'(params: CarriedSourceFilter): CarriedSource[];
    'supply.pageWaybillSource'(params: AvailableSourceFilter): SourceRecord[];
    /** Returns the sources that drivers of this company can accept. */
    'supply.sourceHall'(
      params: AvailableSourceFilter & { goodsTypeIds?: string[]; enterpriseId: string | undefined },
    ): SourceRecord[];
  }
}
