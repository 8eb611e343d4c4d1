import { msg } from '@/app/navigation';

let count = 0;

/**
 * Number of changes that were made on the platform since the app started, or may have been. Data requested before the
 * last one is outdated.
 */
export const changesSoFar = () => count;

export function noteChange() {
  count++;
  msg.emit('app:changed');
}
