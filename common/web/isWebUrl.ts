export const isWebUrl = (text = '') => /^https?:\/\/./i.test(text);
