import type { RouteName } from '@/app/navigation';

/**
 * Who reports and reviews a waybill, by the page from which the form was opened. The platform has separate services for
 * each of these sides.
 */
const openers = {
  DriverMain: 'driver',
  DriverWayOrder: 'driver',
  // Opened from a message to a driver.
  '': 'driver',
  TransportOrderMain: 'dispatcher',
  TrandsportOrderDetail: 'dispatcher',
  DispatchOrderDetailAndWaybill: 'dispatcher',
  SupplySharingSourceAndCarriageDetail: 'carrier',
  SupplySharingSourceWaybillOrder: 'publisher',
} as const satisfies Partial<Record<RouteName | '', string>>;

export type Opener = keyof typeof openers;
export type Side = (typeof openers)[Opener];

/** The platform's menus and messages could name any opener. If it is unknown, nothing may be sent. */
export const sideOf = (opener: string | undefined): Side | undefined =>
  opener !== undefined && Object.hasOwn(openers, opener) ? openers[opener as Opener] : undefined;
export const unknownOpener = '无法确认由谁提交，请从运单列表重新打开';
