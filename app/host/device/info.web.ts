import { expo } from '@/app.json';

import type { DeviceInfo } from './info';

const first = (pattern: RegExp) => pattern.exec(navigator.userAgent)?.[1] ?? '';
const browsers = ['Edg', 'Firefox', 'Chrome', 'Safari'];

/** A browser counts as a phone of the system it runs on, without a version code, so that no update is offered. */
export async function readDeviceInfo(): Promise<DeviceInfo> {
  // An iPad calls itself a Mac, but no Mac has a touch screen.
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
