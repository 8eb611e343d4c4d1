// Whitespace, and the invisible characters that iPhones put around a number copied from the contacts.
const blanks = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Converts full-width digits to plain digits, and "。" to a decimal point: Chinese keyboards can type both. */
export const toPlainDigits = (text: string) =>
  text.replace(/[０-９．]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0)).replace(/。/g, '.');

/**
 * Cleans up a pasted number, such as "+86 138 0000 0019" from the contacts. If the number does not fit, only its digits
 * are kept.
 */
function plainNumber(text: string, room: number) {
  const number = text.replace(blanks, '').replace(/^\+86(?=1[3-9])/, '');
  return number.length <= room ? number : number.replace(/\D/g, '').replace(/^(00)?86(?=1[3-9]\d{9}$)/, '');
}

/**
 * Returns the text to search for: only the digits if it is a mobile number copied from the contacts, otherwise the text
 * as typed.
 */
export function toSearchText(typed: string) {
  const number = plainNumber(typed.replace(/-/g, ''), Infinity);
  return /^1[3-9]\d{9}$/.test(number) ? number : typed.trim();
}

/**
 * Returns the new text of a digit field after a change. Pasted text is cleaned up, but a typed character is kept even
 * if it is not a digit, such as the dash in an office number.
 */
export function cleanNumberInput(text: string, before: string, maxLength = Infinity) {
  let same = 0;
  while (same < text.length && text[same] === before[same]) same++;
  const rest = before.slice(same);
  if (text.length > before.length && text.endsWith(rest)) {
    const added = text.slice(same, text.length - rest.length);
    const room = Math.max(0, maxLength - before.length);
    if (added.length === 1) return room ? text : before;
    const number = plainNumber(added, room);
    // The user may have replaced the whole text with a pasted number that happens to end with the same digits.
    const whole = plainNumber(text, maxLength);
    if (number.length > room && whole.length <= maxLength) return whole;
    // If there is not enough room, truncate the inserted part, never the digits after it.
    return before.slice(0, same) + number.slice(0, room) + rest;
  }
  const isOneKey = before.endsWith(text.slice(same + 1));
  return isOneKey ? text : plainNumber(text, maxLength).slice(0, maxLength);
}
