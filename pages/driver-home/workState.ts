import type { Membership } from '@/app/stores';

/** What the home page knows about the driver. */
export type DriverState = {
  isLoading: boolean;
  tokenId: string;
  /** Set until the company has loaded. Before that, the app can't tell whether the driver belongs to one. */
  enterpriseLoadState?: string;
  membership: Membership;
  /**
   * Set until the driver's application to a company has loaded. Before that, the app can't tell whether a company still
   * has to accept the driver.
   */
  applicationLoadState?: string;
  isRealName: boolean;
  /**
   * The driver's certification at the company: 1 = under review, 3 = rejected, other numbers = not done yet, null or
   * undefined = none required.
   */
  applyStatus?: number | null;
  /** The review state of the driver's vehicles: 1 = under review, 3 = rejected, 4 = no vehicle yet. */
  carAuditStatus?: number;
  /** The driver's application for dispatch: 1 = queued. */
  dispatchStatus?: number | null;
  /** Whether loading failed, so that the app can't tell whether the driver has a waybill or is in the queue for one. */
  hasLoadFailed: boolean;
};

/**
 * What keeps a driver without a waybill from getting one. If several states apply, the first one in this list counts.
 */
const stateChecks = {
  loading: ({ isLoading, enterpriseLoadState, applicationLoadState, membership }) =>
    isLoading ||
    (enterpriseLoadState === 'loading' && membership === 'none') ||
    (applicationLoadState === 'loading' && membership !== 'member'),
  loggedOut: ({ tokenId }) => !tokenId,
  menusNotLoaded: ({ enterpriseLoadState, membership }) => Boolean(enterpriseLoadState) && membership === 'none',
  applicationNotLoaded: ({ applicationLoadState, membership }) =>
    Boolean(applicationLoadState) && membership !== 'member',
  noEnterprise: ({ membership, applyStatus }) => membership === 'none' && !applyStatus,
  nameUnverified: ({ isRealName }) => !isRealName,
  driverInReview: ({ applyStatus }) => applyStatus === 1,
  driverRefused: ({ applyStatus }) => applyStatus === 3,
  driverUncertified: ({ applyStatus }) => Boolean(applyStatus),
  noVehicle: ({ carAuditStatus }) => carAuditStatus === 4,
  vehicleInReview: ({ carAuditStatus }) => carAuditStatus === 1,
  vehicleRefused: ({ carAuditStatus }) => carAuditStatus === 3,
  queued: ({ dispatchStatus }) => dispatchStatus === 1,
  unknown: ({ hasLoadFailed }) => hasLoadFailed,
  idle: () => true,
} satisfies Record<string, (driver: DriverState) => boolean>;

export type WorkState = keyof typeof stateChecks;

export const workStateOf = (driver: DriverState) =>
  (Object.keys(stateChecks) as WorkState[]).find((state) => stateChecks[state](driver)) ?? 'idle';

/**
 * Combines the review states of the driver's vehicles. One approved vehicle is enough to work. Otherwise, a vehicle
 * under review takes priority over rejected ones.
 */
export function combineAuditStatuses(cars: readonly { certificationState?: number }[]) {
  if (!cars.length) return 4;
  const auditStatuses = cars.map(({ certificationState }) => certificationState);
  if (auditStatuses.some((state) => state !== 1 && state !== 3)) return undefined;
  return auditStatuses.includes(1) ? 1 : 3;
}
