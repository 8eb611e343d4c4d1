import type { AnyParams } from '@/app/navigation';

/** Routes that other screens open already and whose screens are still to be built; the list only shrinks. */
export const pending = [
  'CarDispatchMain',
  'CarManagerTab',
  'CarOwnerTab',
  'CertiProgressGlobal',
  'CommonEnterpriseTab',
  'CommonNetWorkError',
  'CommonPersonTab',
  'DriverAddDriveVehicle',
  'AccountCenter',
  'CarDispatchMain',
  'CarManagerTab',
  'CarOwnerTab',
  'CommonEnterpriseTab',
  'CommonMainEnterprise',
  'CommonNetWorkError',
  'CommonPersonTab',
  'DriverSourceDetail',
  'DriverTab',
  'GoodsOwnerTab',
  'H5Page',
  'SalesmanTab',
  'SupplySharingTab',
  'DriverTab',
  'GoodsOwnerTab',
  'H5Page',
  'IdCardCertif',
  'SalesmanTab',
  'SupplySharingMyPublish',
  'SupplySharingMyPublishEnt',
  'SupplySharingReleaseSource',
  'SupplySharingSourceDetail',
  'SupplySharingTab',
  'WatermarkCamera',
  'WatermarkCameraHistoryRecords',
] as const;

declare module '@/app/navigation/routes' {
  interface RouteParams extends Record<(typeof pending)[number], AnyParams> {}
}
