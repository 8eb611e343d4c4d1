import { config } from '@/app/config/config';
import { settings } from '@/app/config/settings';

/** An address that leads to the web, taken apart; nothing for "javascript:", "file:" and what is no address. */
function parse(address: string) {
  try {
    const url = new URL(address);
    return /^https?:$/.test(url.protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}

/**
 * A web address as it was understood here, which is the only way to load it: phones read odd ones differently, and take
 * "https://ours\@theirs" for a page of theirs. Anything else becomes an empty page: a script would run in the app's name.
 */
export const webAddress = (address: string) => parse(address)?.href ?? 'about:blank';

/** Scheme, host and port of a web address; "" for anything else. */
export const originOf = (address: string) => parse(address)?.origin ?? '';

/** Whether two addresses belong to one origin; what is no web address belongs to none. */
export const sameOrigin = (one: string, other: string) => originOf(one) !== '' && originOf(one) === originOf(other);

const withoutSigns = (address: string) => unescape(webAddress(address).split('#')[0]);
/** Whether two addresses name one document: phones differ in the characters for which they write a sign with "%". */
export const sameDocument = (one: string, other: string) => withoutSigns(one) === withoutSigns(other);

/** Whether an address leads to the platform itself, or to one of the pages that the build names. */
export const isPlatformPage = (address: string) =>
  [
    config.host,
    settings.consoleAddress,
    settings.contractPage,
    settings.feedbackPage,
    settings.insuranceSharePage,
    settings.sharePage,
  ].some((own) => sameOrigin(own, address));

/**
 * Whether an address leads to a page of somebody else; `named` is one that the platform has named as its own. Android lets
 * every page in a web view use what the app may, so such pages belong into the phone's browser.
 */
export const leadsAway = (address: string, named = '') =>
  originOf(address) !== '' && !isPlatformPage(address) && !sameOrigin(address, named);
