import shellGlyphs from './icons/shellGlyphs.json';

type Outlines = Record<string, string | string[]>;
const known: Outlines = { ...shellGlyphs };

export const addOutlines = (more: Outlines) => void Object.assign(known, more);

/** Returns the outline of a glyph, or for a glyph in two tones, the pale part and the full one. */
export const outlineOf = (glyph: string): string | string[] | undefined => known[glyph];
