import { msg } from '@/app/navigation';

let count = 0;

/** How often something was changed on the platform in this run, or may have been: what was asked for before is old. */
export const changesSoFar = () => count;

export function noteChange() {
  count++;
  msg.emit('app:changed');
}
