/** A vehicle that a driver drives for a company. */
export type DrivenVehicle = {
  carId: string;
  carNo: string;
  trailerNo?: string;
  trailerType?: string;
  trailerLength?: string;
  enterpriseName?: string;
  enterpriseId?: string;
  /** 1 = owned by the company, 3 = franchised (owned by a partner who carries cargo for the company). */
  cooperationType?: number;
  contractNo?: string;
  /** The id of the user who signed the contract and may view it. */
  contractCustId?: string;
  /** 1 = the contract has expired. */
  overdue?: number | string;
  vlidEndDate?: string; // sic
  /** Set if the driver cannot unbind the vehicle. */
  flag?: unknown;
};

export type VehicleAction = 'unbind' | 'view' | 'sign' | 'renew';

/** Returns what a driver can do with a vehicle and its contract, in the order of the buttons. */
export function getVehicleActions(vehicle: DrivenVehicle, custId?: string): VehicleAction[] {
  const { flag, cooperationType, contractNo, contractCustId, overdue } = vehicle;
  const isFranchise = cooperationType === 3;
  const isOwnContract = custId !== undefined && custId === contractCustId;
  const actions: [VehicleAction, boolean][] = [
    ['unbind', !flag],
    ['view', isFranchise && Boolean(contractNo) && isOwnContract],
    ['sign', isFranchise && !contractNo],
    ['renew', isFranchise && Number(overdue) === 1],
  ];
  return actions.filter(([, isAvailable]) => isAvailable).map(([action]) => action);
}
