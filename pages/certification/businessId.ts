/** The business id in the link of a contract, "a=1&bizCode=…"; the last one counts. */
export const businessIdOf = (linkUrl = '') =>
  linkUrl
    .split('&')
    .map((pair) => pair.split('='))
    .findLast(([name]) => name === 'bizCode')?.[1];
