import { lazyScreens, type RouteParams } from '@/app/navigation';
import type { Customer } from '@/business/customers';

import type { TransportContract } from './contract';
import type { addressOf } from './releaseAddress';
import type { StatisticsAsked } from './statistics';

/** What a form has at hand to choose from, and how it reads. */
type Choice = { value?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** The first tab of the salesman's home, too. */
    TransportContractList: { isTab?: boolean };
    /** "edit" loads the contract of that number; without one it starts from `detail`. */
    AddOrEditContract: { type: 'add' | 'edit'; contractNo?: string; detail?: TransportContract };
    /** `cur` 1 shows the waybills first. */
    ContractDetailAndWaybill: { contractNo: string; contractId: string; cur?: number };
    ContractPriceUpload: { detail: TransportContract };
    ContractPriceRecord: { contractNo: string };
    /** `id` of a logistics contract. */
    ContractDetailSalesman: { id: string };
    ContractPdf: { pdfUrl: string };
    /** The answer is the event "company". */
    ContractCompanyList: NoParams;
    /** The answer is the event that `code` names. */
    ContractChargePerson: { list?: (Customer & Choice)[]; code: 'custName' | 'roadId' };
    /** Of one customer. */
    TransportStatistics: { ownerId?: string };
    SipmentStatisticsDetail: StatisticsAsked; // sic
    /** With `goodsName` the waybills of these goods only. */
    StatisticsWay: StatisticsAsked & { goodsName: string };
    /** The answer is the event "selectAddress" with the same `type` and `sort`. */
    ReleaseSourceSelectAddress: { type?: unknown; sort?: unknown };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    selectAddress: ReturnType<typeof addressOf> & RouteParams['ReleaseSourceSelectAddress'];
    company: { enterpriseId?: string; enterpriseName?: string };
    roadId: Choice;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  TransportContractList: {},
  AddOrEditContract: { about: ['type', 'detail.id'] },
  ContractDetailAndWaybill: { about: ['contractId'] },
  ContractPriceUpload: { about: ['detail.id'] },
  ContractPriceRecord: { about: ['contractNo'] },
  ContractDetailSalesman: { about: ['id'] },
  ContractPdf: {},
  ContractCompanyList: {},
  ContractChargePerson: {},
  TransportStatistics: { about: ['ownerId'] },
  SipmentStatisticsDetail: { about: ['ownerId'] },
  StatisticsWay: { title: '运单', about: ['ownerId'] },
  ReleaseSourceSelectAddress: {},
});
