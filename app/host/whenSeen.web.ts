/** In a browser the root keeps blind taps from everything, links and fields too. */
export const whenSeen = <Press>(press: Press) => press;
