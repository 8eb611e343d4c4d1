import type { RouteName } from '@/app/navigation';

/**
 * The role in which a user submits a report or a review for a waybill, keyed by the page that opened the form. The role
 * decides which service of the platform the app calls.
 */
const rolesByOpener = {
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

export type OpenerRoute = keyof typeof rolesByOpener;
export type SubmitterRole = (typeof rolesByOpener)[OpenerRoute];

/**
 * The platform's menus and messages could name any opener. If the opener is unknown, the app must not send anything.
 */
export const submitterRoleOf = (opener: string | undefined): SubmitterRole | undefined =>
  opener !== undefined && Object.hasOwn(rolesByOpener, opener) ? rolesByOpener[opener as OpenerRoute] : undefined;
export const unknownOpenerText = '无法确认由谁提交，请从运单列表重新打开';
