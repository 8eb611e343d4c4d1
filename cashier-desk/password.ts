import { md5 } from 'js-md5';

export const passwordLength = 6;
export const isPassword = (text: string) => text.length === passwordLength;

/**
 * Returns the hash of a transaction password. The password leaves the phone only in this form, and all services compare
 * the same hash.
 */
export const digestOf = (password: string): string => md5(password);
