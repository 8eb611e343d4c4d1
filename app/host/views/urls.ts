import { Platform } from 'react-native';

import { config } from '@/app/config/config';
import { settings } from '@/app/config/settings';

/** Parses a web address. Returns `undefined` for "javascript:", "file:" and invalid addresses. */
function parse(address: string) {
  try {
    const url = new URL(address);
    return /^https?:$/.test(url.protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Returns the normalised form of a web address. Only this form is safe to load: an iPhone would load
 * "https://ours\@theirs" from the server `theirs`, not from `ours`. Anything that is not a web address becomes an empty
 * page, because a "javascript:" address would run a script with the app's privileges.
 */
export const toSafeUrl = (address: string) => parse(address)?.href ?? 'about:blank';

/** Returns the scheme, host and port of a web address, or "" for anything else. */
export const originOf = (address: string) => parse(address)?.origin ?? '';

/** Whether two web addresses have the same origin. Always `false` for anything that is not a web address. */
export const isSameOrigin = (one: string, other: string) => originOf(one) !== '' && originOf(one) === originOf(other);

/**
 * Whether an address leads to the server from which a browser has loaded the app. Other servers may not allow the app
 * to send additional headers. Always `false` on phones.
 */
export const isOwnServer = (address: string) => Platform.OS === 'web' && isSameOrigin(address, location.origin);

const withoutSigns = (address: string) => unescape(toSafeUrl(address).split('#')[0]);
/** Whether two addresses lead to the same document. Phones differ in which characters they percent-encode. */
export const isSameDocument = (one: string, other: string) => withoutSigns(one) === withoutSigns(other);

/** Whether an address leads to the platform itself, or to one of the pages in the build settings. */
export const isPlatformPage = (address: string) =>
  [
    config.host,
    settings.consoleAddress,
    settings.contractPage,
    settings.feedbackPage,
    settings.insuranceSharePage,
    settings.sharePage,
  ].some((own) => isSameOrigin(own, address));

/**
 * Whether an address leads to a third-party page. Such pages have to open in the phone's browser, because Android lets
 * every page in a web view use the app's permissions. `named` is an address from the platform, for example from a menu.
 * Pages with the same origin as `named` are not third-party pages.
 */
export const isThirdPartyPage = (address: string, named = '') =>
  originOf(address) !== '' && !isPlatformPage(address) && !isSameOrigin(address, named);
