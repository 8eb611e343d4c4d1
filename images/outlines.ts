import shellGlyphs from './icons/shellGlyphs.json';

type Outlines = Record<string, string | string[]>;
const known: Outlines = { ...shellGlyphs };

export const addOutlines = (more: Outlines) => void Object.assign(known, more);

/** Returns the outline of a glyph, or two outlines for a two-tone glyph: the pale part and the solid part. */
export const outlineOf = (glyph: string): string | string[] | undefined => known[glyph];
