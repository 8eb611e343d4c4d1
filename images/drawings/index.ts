/*
 * Merges the groups of drawings into one table, where a later group wins on equal names.
 */
import { documents } from './documents';
import { emptyStates } from './emptyStates';
import { people } from './people';
import { scenes } from './scenes';
import { textDrawings } from './textDrawings';
import { trade } from './trade';

export const drawings = { ...emptyStates, ...documents, ...people, ...scenes, ...trade, ...textDrawings };
