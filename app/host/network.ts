import { network } from './device/network';
import { sendHostEvent } from './events';

let connected = true;
let found = false;
let owed = false;

function tellBack() {
  owed = !found;
  if (found) sendHostEvent('APP_NET_CONNECT');
}

/**
 * Called when the app has received the base URL of the platform. "APP_NET_CONNECT" is not sent before that, because its
 * listeners send requests to the platform.
 */
export function reportBaseUrlLoaded() {
  found = true;
  if (owed) tellBack();
}

/** Sends the network events until the returned function is called. */
export function watchNetwork() {
  let heard = false;
  return network.watch((now) => {
    const changed = now !== connected;
    const back = now && (changed || !heard);
    connected = now;
    heard = true;
    if (changed) sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: now ? '1' : '0' });
    if (back) tellBack();
  });
}

export const readNetState = async () => ({ isConnected: await network.isConnected() });
