import { msg } from '@/app/navigation';

/** The changes that have no reply yet. After the user has left without waiting any longer, they no longer count. */
const pendingChanges = new Set<object>();

/**
 * Browsers ask before they reload or close the app while a change has no reply: the user would not see the result, and
 * could make the change twice. Without such a change there is no handler, because it would keep the app out of the
 * browser's back/forward cache. On phones, the handler has no effect.
 */
function updateUnloadHandler() {
  globalThis.onbeforeunload = pendingChanges.size ? () => true : null;
}

export function addPendingChange(request: object) {
  pendingChanges.add(request);
  updateUnloadHandler();
}

export function removePendingChange(request: object) {
  pendingChanges.delete(request);
  updateUnloadHandler();
}

function forgetPendingChanges() {
  pendingChanges.clear();
  updateUnloadHandler();
}
msg.listen({ 'app:givenUp': forgetPendingChanges, 'app:sessionEnds': forgetPendingChanges });
