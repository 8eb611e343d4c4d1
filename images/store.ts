import type * as Drawings from './drawings';
import { launchDrawing } from './drawings/logo';
import { type Drawing } from './drawings/parts';
import type * as Icons from './icons';
import { firstLoadIcons } from './icons/firstLoadIcons';
import { type IconDefinition } from './icons/iconStyles';

export type PictureName = keyof typeof firstLoadIcons | keyof typeof Icons.icons | keyof typeof Drawings.drawings;

const pictures: Record<string, IconDefinition | Drawing | undefined> = { ...firstLoadIcons, launch: launchDrawing };
export const findPicture = (name: PictureName) => pictures[name];

const listeners = new Set<() => void>();
export function subscribeToPictures(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function addPictures(newPictures: Record<string, IconDefinition | Drawing>) {
  Object.assign(pictures, newPictures);
  listeners.forEach((listener) => listener());
}

let loadingPromise: Promise<unknown> | undefined;

/**
 * Loads the icons and drawings that are not part of the first load. After a failure, they are requested again when
 * another picture is needed.
 */
export function loadPictures() {
  return (loadingPromise ??= fetchPictures().catch(() => {
    loadingPromise = undefined;
  }));
}

function fetchPictures() {
  const iconsPromise = import('./icons').then((file) => addPictures(file.icons));
  // Drawings contain glyphs from the icon set, so add them after the icons.
  const drawingsPromise = import('./drawings').then((file) => iconsPromise.then(() => addPictures(file.drawings)));
  return Promise.all([iconsPromise, drawingsPromise]);
}
