import * as SplashScreen from 'expo-splash-screen';

import { fileServicePaths } from '@/app/api/tables/file';
import { BridgeManager, reportBaseUrlLoaded, type SystemInfo, withTimeout } from '@/app/host';
import { resetTo, tip } from '@/app/navigation';
import { isPlatformReply } from '@/app/utils/isPlatformReply';

import { config } from './config';

export { config, config as default } from './config';
export { settings } from './settings';

export const readSystemInfo = () => new Promise<SystemInfo>((resolve) => BridgeManager.getSystemInfo(resolve));

// A driver without a network connection should see the network error page, not the splash screen for minutes.
const requestTimeoutMs = 30_000;

async function fetchBaseUrl(signal: AbortSignal): Promise<{ success?: boolean; msg: string; data?: string | null }> {
  const { appVersion, appType } = await readSystemInfo();
  const response = await fetch(config.envApi, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({
      appCode: config.terminalCode,
      active: config.envActive,
      version: appVersion,
      clientType: appType,
    }),
    signal,
  });
  if (!response.ok) throw new Error(`The service replied with status ${response.status}`);
  const body = await response.json();
  if (!isPlatformReply(body)) throw new Error('The reply does not come from the platform');
  return body;
}

const requestBaseUrl = () => withTimeout(requestTimeoutMs, fetchBaseUrl);
let prefetchedRequest: ReturnType<typeof requestBaseUrl> | undefined;

/**
 * Requests the platform's base URL at startup, before the first page is rendered. `getbaseUrl` then uses this reply.
 */
export function prefetchBaseUrl() {
  prefetchedRequest = requestBaseUrl();
  prefetchedRequest.catch(() => {});
}

/**
 * Requests the platform's base URL, and then runs `onLoaded`. If the platform refuses, shows the reason, and returns it
 * for the error page.
 */
export async function getbaseUrl(onLoaded?: () => unknown): Promise<{ reason: string } | void> {
  const request = prefetchedRequest ?? requestBaseUrl();
  prefetchedRequest = undefined;
  try {
    const reply = await request;
    const { success, msg, data } = reply;
    if (success === false) {
      tip(msg);
      return { reason: msg };
    }
    if (!success || !data) throw new Error(`Unexpected reply: ${JSON.stringify(reply)}`);
    config.host = data.replace(/\/?$/, '/');
    config.fileUrl = config.host + fileServicePaths.view;
    reportBaseUrlLoaded();
    await onLoaded?.();
  } catch (error) {
    // eslint-disable-next-line no-console -- the user sees the same text for a wrong address, certificate or origin
    console.warn(`The app could not start with ${config.envApi}: ${error}`);
    SplashScreen.hideAsync().catch(() => {});
    tip('网络异常');
    resetTo('CommonNetWorkError');
  }
}
