import { createCostSamples } from './costSamples';
import { perSandbox } from './data';

/** All costs that drivers have reported, newest first. */
export const reportedCostsOf = perSandbox(createCostSamples);
