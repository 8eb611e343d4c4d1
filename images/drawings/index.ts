import { empties } from './empties';
import { papers } from './papers';
import { people } from './people';
import { scenes } from './scenes';
import { trade } from './trade';
import { words } from './words';

export const drawings = { ...empties, ...papers, ...people, ...scenes, ...trade, ...words };
