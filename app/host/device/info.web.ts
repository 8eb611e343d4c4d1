import { expo } from '@/app.json';

import type { DeviceInfo } from './info';

const matchUserAgent = (pattern: RegExp) => pattern.exec(navigator.userAgent)?.[1] ?? '';
const browserNames = ['Edg', 'Firefox', 'Chrome', 'Safari'];

/** Describes the browser as if it were a phone. It has no version code, so no update is offered. */
export async function readDeviceInfo(): Promise<DeviceInfo> {
  // An iPad identifies itself as a Mac, but no Mac has a touch screen.
  const isIpad = /Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1;
  const appleDevice = matchUserAgent(/(iPhone|iPad)/) || (isIpad ? 'iPad' : '');
  const browser = browserNames.find((name) => navigator.userAgent.includes(`${name}/`)) ?? 'browser';
  return {
    os: appleDevice ? 'ios' : 'android',
    sysVersionNum: appleDevice
      ? matchUserAgent(/OS ([\d_]+) like/).replaceAll('_', '.')
      : matchUserAgent(/Android ([\d.]+)/),
    appVersion: expo.version,
    brand: appleDevice ? 'Apple' : browser,
    model: appleDevice || matchUserAgent(/Android [^;)]*; ([^;)]+)/) || browser,
    deviceName: appleDevice || browser,
  };
}
