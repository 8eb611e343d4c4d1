import { lazyScreens, type RouteParams } from '@/app/navigation';
import type { TransportContract } from '@/business/contracts/apiTypes';
import type { Customer } from '@/business/customers';

import type { toFormAddress } from './releaseAddress';
import type { OwnerStatisticsFilter } from './statistics';

/** The text of an option that a form passes to the picker. */
type PickerOption = { value?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** Also the first tab of the salesman's home page. */
    TransportContractList: { isTab?: boolean };
    /**
     * "edit" loads the contract with `contractNo`. A contract of the `contractOffline` service, which has its own
     * numbers, is passed as `detail` instead, with the `contractId` that it was loaded by.
     */
    AddOrEditContract: { type: 'add' | 'edit'; contractNo?: string; contractId?: string; detail?: TransportContract };
    /** If `cur` is 1, the page opens on the waybills tab. */
    ContractDetailAndWaybill: { contractNo: string; contractId: string; cur?: number };
    ContractPriceUpload: { detail: TransportContract };
    ContractPriceRecord: { contractNo: string };
    /** `id` is the contract's id in the platform's `contractOffline` service. */
    ContractDetailSalesman: { id: string };
    ContractPdf: { pdfUrl: string };
    /** Returns its result with the event "company". */
    ContractCompanyList: NoParams;
    /** Returns its result with the event named by `code`. */
    ContractChargePerson: { list?: (Customer & PickerOption)[]; code: 'custName' | 'roadId' };
    /** The statistics of one customer. */
    TransportStatistics: { ownerId?: string };
    SipmentStatisticsDetail: OwnerStatisticsFilter; // sic
    /** Lists the waybills for the goods with this name, or for all goods if `goodsName` is empty. */
    StatisticsWay: OwnerStatisticsFilter & { goodsName: string };
    /** Returns its result with the event "selectAddress" and the same `type` and `sort`. */
    ReleaseSourceSelectAddress: { type?: unknown; sort?: unknown };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    selectAddress: ReturnType<typeof toFormAddress> & RouteParams['ReleaseSourceSelectAddress'];
    company: { enterpriseId?: string; enterpriseName?: string };
    roadId: PickerOption;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  TransportContractList: {},
  AddOrEditContract: { idParams: ['type', 'detail.id'] },
  ContractDetailAndWaybill: { idParams: ['contractId'] },
  ContractPriceUpload: { idParams: ['detail.id'] },
  ContractPriceRecord: { idParams: ['contractNo'] },
  ContractDetailSalesman: { idParams: ['id'] },
  ContractPdf: {},
  ContractCompanyList: {},
  ContractChargePerson: {},
  TransportStatistics: { idParams: ['ownerId'] },
  SipmentStatisticsDetail: { idParams: ['ownerId'] },
  StatisticsWay: { title: '运单', idParams: ['ownerId'] },
  ReleaseSourceSelectAddress: {},
});
