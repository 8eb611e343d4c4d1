import type { VehicleRecord } from './vehicleRecord';

export type StepProgress = 'done' | 'doing' | 'failed' | 'waiting';

/**
 * Returns the progress of a vehicle that is joining a company. The steps are its documents, its contract, and its
 * admission. `connectors` contains the lines between the steps; `isCurrent` marks the line after the current step.
 */
export function truckProgress({ certificationState, state, cooperationType }: VehicleRecord) {
  const certification = Number(certificationState ?? 1);
  // In records from lists, `state` is an object with a different meaning. It counts as 0 here.
  const contractState = Number(state) || 0;
  const isContractEnded = cooperationType === '解约';
  const isRejected = certification === 3 && !isContractEnded;

  const documents: StepProgress = isContractEnded || certification === 2 ? 'done' : isRejected ? 'failed' : 'doing';
  let contract: StepProgress = 'waiting';
  if (isContractEnded) contract = 'doing';
  else if (contractState && !isRejected) contract = contractState > 2 ? 'done' : 'doing';

  let contractConnector: StepProgress = 'doing';
  if (isContractEnded || (contractState && !isRejected)) contractConnector = 'done';
  else if (isRejected && !contractState) contractConnector = 'waiting';

  return {
    steps: [documents, contract, 'waiting'] satisfies StepProgress[],
    connectors: [
      { progress: contractConnector, isCurrent: certification === 1 && !contractState },
      { progress: contract, isCurrent: contract === 'doing' },
    ],
  };
}
