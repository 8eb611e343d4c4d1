import shellGlyphs from './icons/shellGlyphs.json';

type Outlines = Record<string, string | string[]>;
const known: Outlines = { ...shellGlyphs };

export const addOutlines = (more: Outlines) => void Object.assign(known, more);

/** The outline of a glyph; for one in two tones the pale part and the full one. */
export const outlineOf = (glyph: string): string | string[] | undefined => known[glyph];
