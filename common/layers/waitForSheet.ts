import { isIOS } from '@/app/theme';

/**
 * Resolves when a sheet that was just closed is gone. Until then, iOS can't open any of its own views, such as the
 * photo library.
 */
export const waitForSheetRemovalOnIos = () =>
  new Promise<void>((resolve) => (isIOS ? setTimeout(resolve, 450) : resolve()));

/**
 * Resolves when a sheet's closing animation has ended. If the next page opened earlier, it would cut the animation
 * short.
 */
export const waitForSheetAnimation = () =>
  new Promise<void>((resolve) => {
    setTimeout(() => waitForSheetRemovalOnIos().then(resolve), 250);
  });
