import { Platform } from 'react-native';

import { config } from '@/app/config/config';
import { settings } from '@/app/config/settings';

/** Parses a web address. Returns `undefined` for "javascript:", "file:" and invalid addresses. */
function parseWebUrl(text: string) {
  try {
    const url = new URL(text);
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
export const toSafeUrl = (url: string) => parseWebUrl(url)?.href ?? 'about:blank';

/** Returns the scheme, host and port of a web address, or "" for anything else. */
export const originOf = (url: string) => parseWebUrl(url)?.origin ?? '';

/** Whether two web addresses have the same origin. Always `false` for anything that is not a web address. */
export const isSameOrigin = (a: string, b: string) => originOf(a) !== '' && originOf(a) === originOf(b);

/**
 * Whether an address leads to the server from which a browser has loaded the app. Other servers may not allow the app
 * to send additional headers. Always `false` on phones.
 */
export const isSameOriginInBrowser = (url: string) => Platform.OS === 'web' && isSameOrigin(url, location.origin);

const normalizeUrl = (url: string) => unescape(toSafeUrl(url).split('#')[0]);
/** Whether two addresses lead to the same document. Phones differ in which characters they percent-encode. */
export const isSameDocument = (a: string, b: string) => normalizeUrl(a) === normalizeUrl(b);

/** Whether an address has the origin of the platform, or of one of the pages in the build settings. */
export const hasPlatformOrigin = (url: string) =>
  [
    config.host,
    settings.consoleAddress,
    settings.contractPage,
    settings.feedbackPage,
    settings.insuranceSharePage,
    settings.sharePage,
  ].some((platformUrl) => isSameOrigin(platformUrl, url));

/**
 * Whether an address leads to a third-party page. Such pages have to open in the phone's browser, because Android lets
 * every page in a web view use the app's permissions. `trustedUrl` is an address from the platform, for example from a
 * menu. Pages with the same origin as `trustedUrl` are not third-party pages.
 */
export const isThirdPartyPage = (url: string, trustedUrl = '') =>
  originOf(url) !== '' && !hasPlatformOrigin(url) && !isSameOrigin(url, trustedUrl);
