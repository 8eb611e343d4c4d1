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
