/** In browsers, the root ignores such taps everywhere, including on links and fields. */
export const whenSeen = <Press>(press: Press) => press;
