import { msg } from '@/app/navigation';

let changeCount = 0;

/**
 * How often something on the platform has changed, or may have changed, since the app started. Data that was requested
 * before the last change is outdated.
 */
export const getChangeCount = () => changeCount;

export function markDataOutdated() {
  changeCount++;
  msg.emit('app:changed');
}
