import { md5 } from 'js-md5';

export const passwordLength = 6;
export const isPassword = (text: string) => text.length === passwordLength;

/** The only form in which a transaction password leaves the phone; all services compare the same one. */
export const digestOf = (password: string): string => md5(password);
