import type * as Drawings from './drawings';
import { launch } from './drawings/logo';
import { type Drawing } from './drawings/parts';
import type * as Icons from './icons';
import { type IconDefinition } from './icons/iconStyles';
import { shell } from './icons/shell';

export type PictureName = keyof typeof shell | keyof typeof Icons.icons | keyof typeof Drawings.drawings;

const known: Record<string, IconDefinition | Drawing | undefined> = { ...shell, launch };
export const findPicture = (name: PictureName) => known[name];

const waiting = new Set<() => void>();
export function subscribeToPictures(tell: () => void) {
  waiting.add(tell);
  return () => void waiting.delete(tell);
}

function add(more: Record<string, IconDefinition | Drawing>) {
  Object.assign(known, more);
  waiting.forEach((tell) => tell());
}

let coming: Promise<unknown> | undefined;

/**
 * Loads the icons and drawings that are not part of the first load. After a failure, they are requested again when
 * another picture is needed.
 */
export function loadPictures() {
  return (coming ??= fetchPictures().catch(() => {
    coming = undefined;
  }));
}

function fetchPictures() {
  const icons = import('./icons').then((file) => add(file.icons));
  // Drawings contain glyphs from the icon set, so add them after the icons.
  const drawings = import('./drawings').then((file) => icons.then(() => add(file.drawings)));
  return Promise.all([icons, drawings]);
}
