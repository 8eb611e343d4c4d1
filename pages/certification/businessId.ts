/**
 * Returns the business id from a contract's link, such as "a=1&bizCode=…". If there are several, the last one counts.
 */
export const businessIdOf = (linkUrl = '') =>
  linkUrl
    .split('&')
    .map((pair) => pair.split('='))
    .findLast(([name]) => name === 'bizCode')?.[1];
