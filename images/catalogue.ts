/*
 * Merges the icon tables, where `kit` wins on equal names.
 */
import glyphs from './icons/glyphs.json';
import { kit } from './icons/kit';
import { icons as named } from './icons/table';

export { glyphs };
export const icons = { ...named, ...kit };
