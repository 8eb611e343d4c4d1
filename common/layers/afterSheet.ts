import { isIOS } from '@/app/theme';

/** Resolves when a sheet that was just closed has gone: iOS opens nothing of its own above one that still leaves. */
export const afterSheet = () => new Promise<void>((resolve) => (isIOS ? setTimeout(resolve, 450) : resolve()));

/** Waits until a sheet has slid out, which the next screen would cut short. */
export const sheetGone = () =>
  new Promise<void>((resolve) => {
    setTimeout(() => afterSheet().then(resolve), 250);
  });
