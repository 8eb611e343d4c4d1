/**
 * Takes the host from the page's own address, without the port.
 */
export const getDevServerHost = () => location.hostname;
