/**
 * Copies the outlines of the glyphs in use to JSON files, so that the app does not contain the whole icon set. After
 * adding a new glyph, run `npm run glyphs`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import iconSet from '@iconify-json/ph/icons.json';

import { firstLoadIcons } from './firstLoadIcons';
import { type IconDefinition } from './iconStyles';
import { kitFontIcons, kitVectorIcons } from './kit';
import { pageIcons } from './pageIcons';

const iconSetEntries: Record<string, { body: string } | undefined> = iconSet.icons;
const glyphsOf = (table: Record<string, IconDefinition>) =>
  new Set(Object.values(table).flatMap(({ glyph }) => glyph ?? []));

const drawingsFolder = join(__dirname, '../drawings');
const drawingGlyphs = readdirSync(drawingsFolder).flatMap((file) =>
  [...readFileSync(join(drawingsFolder, file), 'utf8').matchAll(/'([a-z-]+-(?:fill|bold))'|glyph="([a-z-]+)"/g)].map(
    ([, stringGlyph, attributeGlyph]) => stringGlyph ?? attributeGlyph,
  ),
);

/** Returns the outline of a glyph, or two outlines for a two-tone glyph: the pale part and the solid part. */
function outlineOf(glyph: string) {
  const body = iconSetEntries[glyph]?.body;
  if (!body) throw new Error(`The icon set has no "${glyph}"`);
  const paths = [...body.matchAll(/<path\b[^>]*>/g)].map(([path]) => ({
    d: / d="([^"]+)"/.exec(path)?.[1] ?? '',
    isPale: path.includes('opacity'),
  }));
  // Joined outlines need "M0 0" between them: an outline can begin with a relative move, which has to start at the
  // origin.
  const joinPaths = (isPale: boolean) => paths.flatMap((path) => (path.isPale === isPale ? path.d : [])).join('M0 0');
  return joinPaths(true) ? [joinPaths(true), joinPaths(false)] : joinPaths(false);
}

function writeGlyphs(file: string, glyphs: Iterable<string>) {
  const outlines = Object.fromEntries([...glyphs].sort().map((glyph) => [glyph, outlineOf(glyph)]));
  writeFileSync(join(__dirname, file), `${JSON.stringify(outlines, null, 2)}\n`);
}

// The glyphs needed for the first load have their own file.
const firstLoadGlyphs = new Set<string>(glyphsOf(firstLoadIcons));
writeGlyphs('firstLoadGlyphs.json', firstLoadGlyphs);
writeGlyphs(
  'glyphs.json',
  new Set(
    [...glyphsOf(pageIcons), ...glyphsOf(kitVectorIcons), ...glyphsOf(kitFontIcons), ...drawingGlyphs].filter(
      (glyph) => !firstLoadGlyphs.has(glyph),
    ),
  ),
);
