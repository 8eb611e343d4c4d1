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

/**
 * Menus and messages of the platform may name another opener, or none: then reports go out as the driver's, and reviews as
 * the dispatcher's.
 */
export const sideOf = (opener: string | undefined): Side | undefined =>
  opener !== undefined && Object.hasOwn(openers, opener) ? openers[opener as Opener] : undefined;
