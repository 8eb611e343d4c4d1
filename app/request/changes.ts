import { anew, msg, untold } from '@/app/navigation';

let count = 0;

/** How often something was changed on the platform in this run, or may have been: what was asked for before is old. */
export const changesSoFar = () => count;

export function noteChange() {
  count++;
  msg.emit('app:changed');
}

let byItself = false;

/**
 * For a page that loads anew by itself: the user is not told when no reply comes, since the page says that it may be old,
 * and nothing is changed on the platform.
 */
export function quietly<Reply>(ask: () => Reply) {
  byItself = true;
  try {
    return untold(() => anew(ask));
  } finally {
    byItself = false;
  }
}
export const isByItself = () => byItself;
