import { lazyScreen } from '@/app/navigation';

import type { TransportContract } from './contract';
import type { StatisticsAsked } from './statistics';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** The first tab of the salesman's home, too. */
    TransportContractList: { isTab?: boolean };
    /** "edit" loads the contract of that number; without one it starts from `detail`. */
    AddOrEditContract: { type: string; contractNo?: string; detail?: TransportContract };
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
    ContractChargePerson: { list?: { value?: string }[]; code: 'custName' | 'roadId' };
    /** Of one customer. */
    TransportStatistics: { ownerId?: string };
    SipmentStatisticsDetail: StatisticsAsked; // sic
    /** With `goodsName` the waybills of these goods only. */
    StatisticsWay: StatisticsAsked & { goodsName: string };
    /** The answer is the event "selectAddress" with the same `type` and `sort`. */
    ReleaseSourceSelectAddress: { type?: unknown; sort?: unknown };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  TransportContractList: lazyScreen(load, 'TransportContractList'),
  AddOrEditContract: lazyScreen(load, 'AddOrEditContract'),
  ContractDetailAndWaybill: lazyScreen(load, 'ContractDetailAndWaybill'),
  ContractPriceUpload: lazyScreen(load, 'ContractPriceUpload'),
  ContractPriceRecord: lazyScreen(load, 'ContractPriceRecord'),
  ContractDetailSalesman: lazyScreen(load, 'ContractDetailSalesman'),
  ContractPdf: lazyScreen(load, 'ContractPdf'),
  ContractCompanyList: lazyScreen(load, 'ContractCompanyList'),
  ContractChargePerson: lazyScreen(load, 'ContractChargePerson'),
  TransportStatistics: lazyScreen(load, 'TransportStatistics'),
  SipmentStatisticsDetail: lazyScreen(load, 'SipmentStatisticsDetail'),
  StatisticsWay: lazyScreen(load, 'StatisticsWay', '运单'),
  ReleaseSourceSelectAddress: lazyScreen(load, 'ReleaseSourceSelectAddress'),
};
