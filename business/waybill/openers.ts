import type { RouteName } from '@/app/navigation';

/**
 * Who reports and reviews a waybill, by the screen from which he opens the form: the platform has services of its own for
 * each of them.
 */
const openers = {
  DriverMain: 'driver',
  DriverWayOrder: 'driver',
  // A message to a driver.
  '': 'driver',
  TransportOrderMain: 'dispatcher',
  TrandsportOrderDetail: 'dispatcher',
  DispatchOrderDetailAndWaybill: 'dispatcher',
  SupplySharingSourceAndCarriageDetail: 'carrier',
  SupplySharingSourceWaybillOrder: 'publisher',
} as const satisfies Partial<Record<RouteName | '', string>>;

export type Opener = keyof typeof openers;
export type Side = (typeof openers)[Opener];

/** Menus and messages of the platform could name any opener: for one that is not known, nothing may be sent. */
export const sideOf = (opener: string | undefined): Side | undefined =>
  opener !== undefined && Object.hasOwn(openers, opener) ? openers[opener as Opener] : undefined;
export const unknownOpener = '无法确认由谁提交，请从运单列表重新打开';
