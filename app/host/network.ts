import { network } from './device/network';
import { sendHostEvent } from './events';

let wasOnline = true;
let isBaseUrlLoaded = false;
let isEventPending = false;

function reportConnection() {
  isEventPending = !isBaseUrlLoaded;
  if (isBaseUrlLoaded) sendHostEvent('APP_NET_CONNECT');
}

/**
 * Called when the app has received the base URL of the platform. "APP_NET_CONNECT" is not sent before that, because its
 * listeners send requests to the platform.
 */
export function reportBaseUrlLoaded() {
  isBaseUrlLoaded = true;
  if (isEventPending) reportConnection();
}

/** Sends the network events until the returned function is called. */
export function reportNetworkChanges() {
  let hasInitialState = false;
  return network.watch((isOnline) => {
    const hasChanged = isOnline !== wasOnline;
    const isNewlyOnline = isOnline && (hasChanged || !hasInitialState);
    wasOnline = isOnline;
    hasInitialState = true;
    if (hasChanged) sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: isOnline ? '1' : '0' });
    if (isNewlyOnline) reportConnection();
  });
}

export const readNetState = async () => ({ isConnected: await network.isConnected() });
