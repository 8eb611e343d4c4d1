import { isIOS } from '@/app/theme';

/** Resolves when a sheet that was just closed has gone: iOS opens nothing of its own above one that still leaves. */
export const afterSheet = () => new Promise<void>((resolve) => (isIOS ? setTimeout(resolve, 450) : resolve()));
