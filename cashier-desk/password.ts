import { md5 } from 'js-md5';

export const passwordLength = 6;
export const isPassword = (text: string) => text.length === passwordLength;

/** Returns the only form in which a transaction password leaves the phone. All services compare this same form. */
export const digestOf = (password: string): string => md5(password);
