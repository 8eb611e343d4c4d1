/** A vehicle that a driver drives for an enterprise. */
export type DrivenVehicle = {
  carId: string;
  carNo: string;
  trailerNo?: string;
  trailerType?: string;
  trailerLength?: string;
  enterpriseName?: string;
  enterpriseId?: string;
  /** 1 the enterprise's own, 3 its owner works for it. */
  cooperationType?: number;
  contractNo?: string;
  /** Who signed the contract and may read it. */
  contractCustId?: string;
  /** 1 = the contract has run out. */
  overdue?: number | string;
  vlidEndDate?: string; // sic
  /** The driver cannot give the vehicle back. */
  flag?: unknown;
};

export type VehicleAction = 'unbind' | 'view' | 'sign' | 'renew';

/** What a driver can do with a vehicle and its contract, in the order of the buttons. */
export function vehicleActions(vehicle: DrivenVehicle, custId?: string): VehicleAction[] {
  const { flag, cooperationType, contractNo, contractCustId, overdue } = vehicle;
  const isFranchise = cooperationType === 3;
  const isMine = custId !== undefined && custId === contractCustId;
  const offers: [VehicleAction, boolean][] = [
    ['unbind', !flag],
    ['view', isFranchise && Boolean(contractNo) && isMine],
    ['sign', isFranchise && !contractNo],
    ['renew', isFranchise && Number(overdue) === 1],
  ];
  return offers.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
