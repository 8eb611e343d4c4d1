import firstLoadGlyphs from './icons/firstLoadGlyphs.json';

type Outlines = Record<string, string | string[]>;
const outlines: Outlines = { ...firstLoadGlyphs };

export const addOutlines = (newOutlines: Outlines) => void Object.assign(outlines, newOutlines);

/** Returns the outline of a glyph, or two outlines for a two-tone glyph: the pale part and the solid part. */
export const outlineOf = (glyph: string): string | string[] | undefined => outlines[glyph];
