import type { Membership } from '@/app/stores';

/** What the driver's home knows of the driver. */
export type Standing = {
  isLoading: boolean;
  tokenId: string;
  /** Without them it is not known whether he has an enterprise. */
  lacksMenus?: string;
  membership: Membership;
  /** Without it it is not known whether he waits to be taken in by one. */
  lacksApplication?: string;
  isRealName: boolean;
  /** His certification at the enterprise: 1 under review, 3 refused, another number still to do, nothing = none asked. */
  applyStatus?: number | null;
  /** The vehicles he drives: 1 under review, 3 refused, 4 none yet. */
  carAuditStatus?: number;
  /** His application for dispatch: 1 queued. */
  dispatch?: number | null;
  /** The platform has not told whether he has waybills, or waits for one. */
  isUnknown: boolean;
};

/** What keeps a driver without a waybill from getting one, the first thing to settle first. */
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

/** One vehicle that passed is enough to work; of the others the one under review counts first. */
export function auditOfCars(cars: readonly { certificationState?: number }[]) {
  if (!cars.length) return 4;
  const blocking = cars.map(({ certificationState }) => certificationState);
  if (blocking.some((state) => state !== 1 && state !== 3)) return undefined;
  return blocking.includes(1) ? 1 : 3;
}
