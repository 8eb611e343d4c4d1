export const isWebAddress = (text = '') => /^https?:\/\/./i.test(text);
