import { network } from './device/network';
import { sendHostEvent } from './events';

let wasOnline = true;
let isBaseUrlLoaded = false;
let isEventPending = false;

function reportReconnection() {
  isEventPending = !isBaseUrlLoaded;
  if (isBaseUrlLoaded) sendHostEvent('APP_NET_CONNECT');
}

/**
 * Called when the app has received the base URL of the platform. "APP_NET_CONNECT" is not sent before that, because its
 * listeners send requests to the platform.
 */
export function reportBaseUrlLoaded() {
  isBaseUrlLoaded = true;
  if (isEventPending) reportReconnection();
}

/** Sends the network events until the returned function is called. */
export function reportNetworkChanges() {
  let hasInitialState = false;
  return network.watch((isOnline) => {
    const hasChanged = isOnline !== wasOnline;
    const isReconnected = isOnline && (hasChanged || !hasInitialState);
    wasOnline = isOnline;
    hasInitialState = true;
    if (hasChanged) sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: isOnline ? '1' : '0' });
    if (isReconnected) reportReconnection();
  });
}

export const readNetState = async () => ({ isConnected: await network.isConnected() });
