import { type PictureSource } from './Picture';
import { type PictureName } from './store';

export { Picture, type PictureProps, type PictureSource } from './Picture';
export { loadPictures, type PictureName } from './store';

const createdSources = new Map<string, PictureSource>();

/** Returns the picture for each name. A proxy instead of a list keeps the names out of the first load. */
const sources = new Proxy({} as { readonly [Name in PictureName]: PictureSource }, {
  get(_, name) {
    if (typeof name === 'symbol') return undefined;
    if (!createdSources.has(name)) createdSources.set(name, Object.freeze({ picture: name as PictureName }));
    return createdSources.get(name);
  },
});

/** The same index under two names. Both have every picture. */
export const imageAssets = sources;
export const iconAssets = sources;
