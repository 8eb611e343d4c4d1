import { empties } from './empties';
import { people } from './people';
import { scenes } from './scenes';
import { words } from './words';

export const drawings = { ...empties, ...people, ...scenes, ...words };
