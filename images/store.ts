import type * as Catalogue from './catalogue';
import { type IconArt } from './icons/looks';
import { shell } from './icons/shell';
import shellGlyphs from './icons/shellGlyphs.json';

export type PictureName = keyof typeof shell | keyof typeof Catalogue.icons;

const waiting = new Set<() => void>();
let catalogue: typeof Catalogue | undefined;
let coming: Promise<void> | undefined;

/** Fetches the long table of icons, once; a failed try is repeated by the next picture that needs it. */
export function loadCatalogue() {
  return (coming ??= import('./catalogue').then(
    (loaded) => {
      catalogue = loaded;
      waiting.forEach((tell) => tell());
    },
    () => {
      coming = undefined;
    },
  ));
}

export function whenLoaded(tell: () => void) {
  waiting.add(tell);
  return () => void waiting.delete(tell);
}

const first: Record<string, IconArt> = shell;
export const artOf = (name: string) => first[name] ?? (catalogue?.icons as Record<string, IconArt> | undefined)?.[name];

const firstOutlines: Record<string, string | string[]> = shellGlyphs;
export const outlineOf = (glyph: string) =>
  firstOutlines[glyph] ?? (catalogue?.glyphs as typeof firstOutlines)?.[glyph];
