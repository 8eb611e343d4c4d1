import { config, settings } from '@/app/config';
import { sameOrigin } from '@/app/host/views';

export const isWebAddress = (text = '') => /^https?:\/\/./i.test(text);

/** Whether an address leads to the platform itself, or to one of the pages that the build names as its own. */
export const isPlatformPage = (address: string) =>
  [config.host, settings.consoleAddress, settings.contractPage, settings.insuranceSharePage, settings.sharePage].some(
    (own) => sameOrigin(own, address),
  );
