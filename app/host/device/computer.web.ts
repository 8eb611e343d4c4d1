/**
 * Returns the host name from the address of the open page.
 */
export const computer = () => location.hostname;
