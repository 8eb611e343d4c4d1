import type { VehicleRecord } from './vehicleRecord';

export type Progress = 'done' | 'doing' | 'failed' | 'waiting';

/**
 * Returns the progress of a vehicle that is joining a company. The steps are its documents, its contract, and its
 * admission. `links` contains the lines between the steps; `isHere` marks the line after the current step.
 */
export function truckProgress({ certificationState, state, cooperationType }: VehicleRecord) {
  const certification = Number(certificationState ?? 1);
  // In records from lists, `state` is an object with a different meaning. It counts as 0 here.
  const contractState = Number(state) || 0;
  const isEnded = cooperationType === '解约';
  const isRefused = certification === 3 && !isEnded;

  const papers: Progress = isEnded || certification === 2 ? 'done' : isRefused ? 'failed' : 'doing';
  let contract: Progress = 'waiting';
  if (isEnded) contract = 'doing';
  else if (contractState && !isRefused) contract = contractState > 2 ? 'done' : 'doing';

  let toContract: Progress = 'doing';
  if (isEnded || (contractState && !isRefused)) toContract = 'done';
  else if (isRefused && !contractState) toContract = 'waiting';

  return {
    steps: [papers, contract, 'waiting'] satisfies Progress[],
    links: [
      { progress: toContract, isHere: certification === 1 && !contractState },
      { progress: contract, isHere: contract === 'doing' },
    ],
  };
}
