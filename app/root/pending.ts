import type { AnyParams } from '@/app/navigation';

/** Routes that other screens open already and whose screens are still to be built; the list only shrinks. */
export const pending = [
  'BusinessRefundVerif',
  'CarManagerMyCarServer',
  'CarMonitorTab',
  'CarOwnerMain',
  'CarOwnerUser',
  'CarOwnerWayOrder',
  'DirverMechanismCardManager',
  'DirverOrgOilManage',
  'ConTractPerfect',
  'ContractDetail',
  'DirverTruckHelpSale',
  'DirverTruckSaleList',
  'DriverOrgAccountList',
  'DriverOrgWriteoffList',
  'FactoringApplyList',
  'FactoringBillManger',
  'FactoringCashier',
  'FactoringPaymentVoucher',
  'ForwardingSource',
  'GoodsCavInput',
  'InsuranceMain',
  'LendivaForDriverHome',
  'LendivaHome',
  'MaintenanceMain',
  'PayOrder',
  'QuotationManage',
  'QvyhShellEntMain',
  'OilPlatFormOrgManageList',
  'QvyhWholesaleMain',
  'RepairCard',
  'VehicleOperationStatistics',
  'WholesaleAddressList',
  'WholesaleContractList',
  'WholesaleMyCarList',
  'WlRepair',
  'CarManagerAddCarServer',
  'CarEditImage',
  'FactoringApply',
] as const;

declare module '@/app/navigation/routes' {
  interface RouteParams extends Record<(typeof pending)[number], AnyParams> {}
}
