import type { Membership } from '@/app/stores';

/** What the home page knows about the driver. */
export type Standing = {
  isLoading: boolean;
  tokenId: string;
  /** Set until the menus have loaded. Before that, the app can't tell whether the driver belongs to a company. */
  lacksMenus?: string;
  membership: Membership;
  /**
   * Set until the driver's application to a company has loaded. Before that, the app can't tell whether a company still
   * has to accept the driver.
   */
  lacksApplication?: string;
  isRealName: boolean;
  /**
   * The driver's certification at the company: 1 = under review, 3 = rejected, other numbers = not done yet, null or
   * undefined = none required.
   */
  applyStatus?: number | null;
  /** The review state of the driver's vehicles: 1 = under review, 3 = rejected, 4 = no vehicle yet. */
  carAuditStatus?: number;
  /** The driver's application for dispatch: 1 = queued. */
  dispatch?: number | null;
  /** Whether loading failed, so that the app can't tell whether the driver has a waybill or is in the queue for one. */
  isUnknown: boolean;
};

/**
 * What keeps a driver without a waybill from getting one. If several states apply, the first one in this list counts.
 */
const states = {
  loading: ({ isLoading, lacksMenus, lacksApplication, membership }) =>
    isLoading ||
    (lacksMenus === 'loading' && membership === 'none') ||
    (lacksApplication === 'loading' && membership !== 'member'),
  loggedOut: ({ tokenId }) => !tokenId,
  noMenus: ({ lacksMenus, membership }) => Boolean(lacksMenus) && membership === 'none',
  noApplication: ({ lacksApplication, membership }) => Boolean(lacksApplication) && membership !== 'member',
  noEnterprise: ({ membership, applyStatus }) => membership === 'none' && !applyStatus,
  noRealName: ({ isRealName }) => !isRealName,
  driverInReview: ({ applyStatus }) => applyStatus === 1,
  driverRefused: ({ applyStatus }) => applyStatus === 3,
  driverUncertified: ({ applyStatus }) => Boolean(applyStatus),
  noVehicle: ({ carAuditStatus }) => carAuditStatus === 4,
  vehicleInReview: ({ carAuditStatus }) => carAuditStatus === 1,
  vehicleRefused: ({ carAuditStatus }) => carAuditStatus === 3,
  queued: ({ dispatch }) => dispatch === 1,
  unknown: ({ isUnknown }) => isUnknown,
  idle: () => true,
} satisfies Record<string, (driver: Standing) => boolean>;

export type WorkState = keyof typeof states;

export const workStateOf = (driver: Standing) =>
  (Object.keys(states) as WorkState[]).find((state) => states[state](driver)) ?? 'idle';

/**
 * Combines the review states of the driver's vehicles. One approved vehicle is enough to work. Otherwise, a vehicle
 * under review takes priority over rejected ones.
 */
export function auditOfCars(cars: readonly { certificationState?: number }[]) {
  if (!cars.length) return 4;
  const blocking = cars.map(({ certificationState }) => certificationState);
  if (blocking.some((state) => state !== 1 && state !== 3)) return undefined;
  return blocking.includes(1) ? 1 : 3;
}
