// Whitespace, and the invisible characters that iPhones put around a number copied from the contacts.
const blankCharacters = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Converts full-width digits to plain digits, and "。" to a decimal point: Chinese keyboards can type both. */
export const normalizeDigits = (text: string) =>
  text.replace(/[０-９．]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) - 0xfee0)).replace(/。/g, '.');

/**
 * Cleans up a pasted number, such as "+86 138 0000 0019" from the contacts. If the number does not fit, only its digits
 * are kept.
 */
function cleanPastedNumber(text: string, maxLength: number) {
  const number = text.replace(blankCharacters, '').replace(/^\+86(?=1[3-9])/, '');
  return number.length <= maxLength ? number : number.replace(/\D/g, '').replace(/^(00)?86(?=1[3-9]\d{9}$)/, '');
}

/**
 * Returns the text to search for: only the digits if it is a mobile number copied from the contacts, otherwise the text
 * as typed.
 */
export function toSearchText(text: string) {
  const number = cleanPastedNumber(text.replace(/-/g, ''), Infinity);
  return /^1[3-9]\d{9}$/.test(number) ? number : text.trim();
}

/**
 * Returns the new text of a digit field after a change. Pasted text is cleaned up, but a typed character is kept even
 * if it is not a digit, such as the dash in an office number.
 */
export function cleanNumberInput(text: string, previousText: string, maxLength = Infinity) {
  let prefixLength = 0;
  while (prefixLength < text.length && text[prefixLength] === previousText[prefixLength]) prefixLength++;
  const suffix = previousText.slice(prefixLength);
  if (text.length > previousText.length && text.endsWith(suffix)) {
    const insertedText = text.slice(prefixLength, text.length - suffix.length);
    const freeLength = Math.max(0, maxLength - previousText.length);
    if (insertedText.length === 1) return freeLength ? text : previousText;
    const insertedNumber = cleanPastedNumber(insertedText, freeLength);
    // The user may have replaced the whole text with a pasted number that happens to end with the same digits.
    const cleanedText = cleanPastedNumber(text, maxLength);
    if (insertedNumber.length > freeLength && cleanedText.length <= maxLength) return cleanedText;
    // If there is not enough room, truncate the inserted part, never the digits after it.
    return previousText.slice(0, prefixLength) + insertedNumber.slice(0, freeLength) + suffix;
  }
  const isSingleKeystroke = previousText.endsWith(text.slice(prefixLength + 1));
  return isSingleKeystroke ? text : cleanPastedNumber(text, maxLength).slice(0, maxLength);
}
