/** Browsers resolve paths themselves. */
export const getDevServerUrl = () => '';
