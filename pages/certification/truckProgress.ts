import type { VehicleRecord } from './vehicleRecord';

export type Progress = 'done' | 'doing' | 'failed' | 'waiting';

/**
 * How far a vehicle is on its way to an enterprise: its papers, its contract, its entry. Between them are the links;
 * the vehicle stands at the end of the one that is marked.
 */
export function truckProgress({ certificationState, state, cooperationType }: VehicleRecord) {
  const certification = Number(certificationState ?? 1);
  // Lists have something else under this name.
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
