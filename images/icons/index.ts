import { addOutlines } from '../outlines';

import glyphs from './glyphs.json';
import { kitFontIcons, kitVectorIcons } from './kit';
import { pageIcons } from './pageIcons';

addOutlines(glyphs);

/** All icons that are not part of the first load. */
export const icons = { ...pageIcons, ...kitVectorIcons, ...kitFontIcons };
