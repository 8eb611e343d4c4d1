import { costSamples } from './costSamples';
import { bookFor } from './data';

/** All costs that drivers have reported, the newest first. */
export const reportedCosts = bookFor(costSamples);
