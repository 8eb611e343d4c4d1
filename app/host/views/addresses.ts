const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/** The address itself when it leads to the web, else an empty page: "javascript:" would run in the app's own name. */
export function webAddress(address: string) {
  return /^https?:$/.test(parse(address)?.protocol ?? '') ? address : 'about:blank';
}

/** Scheme, host and port of a web address; "" for anything else. */
export function originOf(address: string) {
  return webAddress(address) === address ? (parse(address)?.origin ?? '') : '';
}

/** Whether two addresses belong to one origin; what is no web address belongs to none. */
export function sameOrigin(one: string, other: string) {
  return originOf(one) !== '' && originOf(one) === originOf(other);
}
