import type { VehicleRecord } from './vehicleRecord';

export type StepProgress = 'done' | 'doing' | 'failed' | 'waiting';

/**
 * Returns the progress of a vehicle that is joining a company. The steps are its documents, its contract, and its
 * admission. `connectors` contains the lines between the steps; `isCurrent` marks the line after the current step.
 */
export function getTruckProgress({ certificationState, state, cooperationType }: VehicleRecord) {
  const certificationCode = Number(certificationState ?? 1);
  // In records from lists, `state` is an object with a different meaning. It counts as 0 here.
  const contractState = Number(state) || 0;
  const isContractEnded = cooperationType === '解约';
  const isRejected = certificationCode === 3 && !isContractEnded;

  const documentsProgress: StepProgress =
    isContractEnded || certificationCode === 2 ? 'done' : isRejected ? 'failed' : 'doing';
  let contractProgress: StepProgress = 'waiting';
  if (isContractEnded) contractProgress = 'doing';
  else if (contractState && !isRejected) contractProgress = contractState > 2 ? 'done' : 'doing';

  let firstConnectorProgress: StepProgress = 'doing';
  if (isContractEnded || (contractState && !isRejected)) firstConnectorProgress = 'done';
  else if (isRejected && !contractState) firstConnectorProgress = 'waiting';

  return {
    steps: [documentsProgress, contractProgress, 'waiting'] satisfies StepProgress[],
    connectors: [
      { progress: firstConnectorProgress, isCurrent: certificationCode === 1 && !contractState },
      { progress: contractProgress, isCurrent: contractProgress === 'doing' },
    ],
  };
}
