/**
 * Copies the outlines of the glyphs in use to JSON files, so that the app does not contain the whole icon set. After
 * adding a new glyph, run `npm run glyphs`.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import set from '@iconify-json/ph/icons.json';

import { type IconDefinition } from './iconStyles';
import { fontIcons, vectorIcons } from './kit';
import { shell } from './shell';
import { icons } from './table';

const bodies: Record<string, { body: string } | undefined> = set.icons;
const named = (table: Record<string, IconDefinition>) =>
  new Set(Object.values(table).flatMap(({ glyph }) => glyph ?? []));

const drawings = join(__dirname, '../drawings');
const drawn = readdirSync(drawings).flatMap((file) =>
  [...readFileSync(join(drawings, file), 'utf8').matchAll(/'([a-z-]+-(?:fill|bold))'|glyph="([a-z-]+)"/g)].map(
    ([, quoted, given]) => quoted ?? given,
  ),
);

/** Returns the outline of a glyph, or two outlines for a two-tone glyph: the pale part and the solid part. */
function outline(glyph: string) {
  const body = bodies[glyph]?.body;
  if (!body) throw new Error(`The icon set has no "${glyph}"`);
  const paths = [...body.matchAll(/<path\b[^>]*>/g)].map(([path]) => ({
    d: / d="([^"]+)"/.exec(path)?.[1] ?? '',
    pale: path.includes('opacity'),
  }));
  // Joined outlines need "M0 0" between them: an outline can begin with a relative move, which has to start at the
  // origin.
  const join = (pale: boolean) => paths.flatMap((path) => (path.pale === pale ? path.d : [])).join('M0 0');
  return join(true) ? [join(true), join(false)] : join(false);
}

function write(file: string, glyphs: Iterable<string>) {
  const outlines = Object.fromEntries([...glyphs].sort().map((glyph) => [glyph, outline(glyph)]));
  writeFileSync(join(__dirname, file), `${JSON.stringify(outlines, null, 2)}\n`);
}

// The glyphs needed for the first load have their own file.
const first = new Set<string>(named(shell));
write('shellGlyphs.json', first);
write(
  'glyphs.json',
  new Set([...named(icons), ...named(vectorIcons), ...named(fontIcons), ...drawn].filter((glyph) => !first.has(glyph))),
);
