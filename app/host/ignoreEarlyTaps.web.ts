/**
 * Does nothing. In browsers, the root ignores all taps on what the user can't have seen yet, including taps on links
 * and fields.
 */
export const ignoreEarlyTaps = <Handler>(onPress: Handler) => onPress;
