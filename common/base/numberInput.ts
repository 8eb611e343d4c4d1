import { toPlateSearchText } from '../plate/plateRule';

// Whitespace, and the invisible characters that iPhones put around a number copied from the contacts.
const blankCharacters = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Converts full-width digits to plain digits, and "。" to a decimal point: Chinese keyboards can type both. */
export const normalizeDigits = (text: string) =>
  text.replace(/[０-９．]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) - 0xfee0)).replace(/。/g, '.');

const mobileNumberLength = 11;
const mobileNumberPattern = /(?:^|\D)(?:(?:00)?86[\s-]?)?(1[3-9]\d[\s-]?\d{4}[\s-]?\d{4})(?!\d)/;

/**
 * Cleans up a pasted number, such as "+86 138 0000 0019" from the contacts. If the number does not fit, only its digits
 * are kept, or only the mobile number if the text contains one, such as "彩云北路188号 张三 13800000019".
 */
function cleanPastedNumber(text: string, maxLength: number) {
  const number = text.replace(blankCharacters, '').replace(/^\+86(?=1[3-9])/, '');
  if (number.length <= maxLength) return number;
  // Only fields for mobile numbers have this limit. Others may be for a bank card or an SMS code.
  const mobileNumber = maxLength === mobileNumberLength && mobileNumberPattern.exec(text)?.[1];
  return (mobileNumber || number).replace(/\D/g, '').replace(/^(00)?86(?=1[3-9]\d{9}$)/, '');
}

/**
 * Returns the text to search for: only the digits if it is a mobile number copied from the contacts, a plate number
 * without separators, otherwise the text as typed.
 */
export function toSearchText(text: string) {
  const number = cleanPastedNumber(text.replace(/-/g, ''), Infinity);
  return /^1[3-9]\d{9}$/.test(number) ? number : toPlateSearchText(text.trim());
}

function getCommonPrefixLength(text: string, otherText: string) {
  let length = 0;
  while (length < text.length && text[length] === otherText[length]) length++;
  return length;
}

/** Whether a change can be a single keystroke, which adds at most one character and may replace selected text. */
const isKeystroke = (text: string, previousText: string) =>
  previousText.endsWith(text.slice(getCommonPrefixLength(text, previousText) + 1));

/** What can be removed from a number: a stray letter, and the comma or space before three digits, as in "1,310.50". */
const removableCharacter = /(\d)(?:[a-z](?=\d)|[,， \u00a0](?=\d{3}(?!\d)))/gi;

/**
 * Whether the new text of an amount field contains several pasted numbers, which must not become one: "12月运费3800元" is
 * not 123800.
 */
export function hasSeveralPastedNumbers(text: string, previousText: string) {
  // A field may already contain a 0, which doesn't change the number after it.
  const numbers =
    text
      .replace(removableCharacter, '$1')
      .replace(/^0(?=[^\d.])/, '')
      .match(/\d[\d.]*/g) ?? [];
  // If the user types "12,5", a slow phone has not yet removed the comma when it reports the 5. That is still typing.
  const removeStrayCharacters = (value: string) => value.replace(/[^\d.\u4e00-\u9fff]/g, '');
  return numbers.length > 1 && !isKeystroke(removeStrayCharacters(text), removeStrayCharacters(previousText));
}

/**
 * Returns the new text of a digit field after a change. Pasted text is cleaned up, but a typed character is kept even
 * if it is not a digit, such as the dash in an office number.
 */
export function cleanNumberInput(text: string, previousText: string, maxLength = Infinity) {
  const prefixLength = getCommonPrefixLength(text, previousText);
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
  return isKeystroke(text, previousText) ? text : cleanPastedNumber(text, maxLength).slice(0, maxLength);
}
