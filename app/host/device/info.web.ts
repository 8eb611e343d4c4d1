import { expo } from '@/app.json';

import type { DeviceInfo } from './info';

const first = (pattern: RegExp) => pattern.exec(navigator.userAgent)?.[1] ?? '';
const browsers = ['Edg', 'Firefox', 'Chrome', 'Safari'];

/** Describes the browser as if it were a phone. It has no version code, so no update is offered. */
export async function readDeviceInfo(): Promise<DeviceInfo> {
  // An iPad identifies itself as a Mac, but no Mac has a touch screen.
  const isPad = /Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1;
  const apple = first(/(iPhone|iPad)/) || (isPad ? 'iPad' : '');
  const browser = browsers.find((name) => navigator.userAgent.includes(`${name}/`)) ?? 'browser';
  return {
    os: apple ? 'ios' : 'android',
    sysVersionNum: apple ? first(/OS ([\d_]+) like/).replaceAll('_', '.') : first(/Android ([\d.]+)/),
    appVersion: expo.version,
    brand: apple ? 'Apple' : browser,
    model: apple || first(/Android [^;)]*; ([^;)]+)/) || browser,
    deviceName: apple || browser,
  };
}
