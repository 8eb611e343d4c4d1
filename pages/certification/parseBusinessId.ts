/**
 * Returns the business id from a contract's link, such as "a=1&bizCode=…". If there are several ids, returns the last
 * one.
 */
export const parseBusinessId = (linkUrl = '') =>
  linkUrl
    .split('&')
    .map((pair) => pair.split('='))
    .findLast(([name]) => name === 'bizCode')?.[1];
