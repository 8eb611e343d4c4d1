import { addOutlines } from '../outlines';

import glyphs from './glyphs.json';
import { fontIcons, vectorIcons } from './kit';
import { pageIcons } from './pageIcons';

addOutlines(glyphs);

/** All icons that are not part of the first load. */
export const icons = { ...pageIcons, ...vectorIcons, ...fontIcons };
