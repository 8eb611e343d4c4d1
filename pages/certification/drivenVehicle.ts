import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';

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
