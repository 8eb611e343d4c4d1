import { isIOS } from '@/app/theme';

/**
 * Resolves when a sheet that was just closed is gone: iOS can't open any view of its own, such as the album, on top of
 * a sheet that is still closing.
 */
export const afterSheet = () => new Promise<void>((resolve) => (isIOS ? setTimeout(resolve, 450) : resolve()));

/** Resolves when a sheet has slid out. If the next page opened earlier, it would cut the animation short. */
export const sheetGone = () =>
  new Promise<void>((resolve) => {
    setTimeout(() => afterSheet().then(resolve), 250);
  });
