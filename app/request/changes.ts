import { msg } from '@/app/navigation';

let count = 0;

/** How often something was changed on the platform in this run, or may have been: what was asked for before is old. */
export const changesSoFar = () => count;

export function noteChange() {
  count++;
  msg.emit('app:changed');
}

let isQuiet = false;

/** Asks without telling the user when no reply comes: the page says itself that it may be old. */
export function quietly<Reply>(ask: () => Reply) {
  isQuiet = true;
  try {
    return ask();
  } finally {
    isQuiet = false;
  }
}
/** Said of a request at its birth. */
export const manner = () => (isQuiet ? { isQuiet } : {});
