import { md5 } from 'js-md5';

export const passwordLength = 6;
export const isCompletePassword = (text: string) => text.length === passwordLength;

/**
 * Returns the hash of a transaction password. The app never sends the password itself, and all services expect this
 * hash.
 */
export const hashPassword = (password: string): string => md5(password);
