// Also the marks, unseen, that iPhones put around a number that is copied from the contacts.
const blanks = /[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g;

/** Chinese keyboards also write digits as wide as a character, and "。" for the point. */
export const plainDigits = (text: string) =>
  text.replace(/[０-９．]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0)).replace(/。/g, '.');

/** Contacts and banks write "+86 138 0000 0019": where there is no room for what is pasted so, only its digits stay. */
function plainNumber(text: string, room: number) {
  const number = text.replace(blanks, '').replace(/^\+86(?=1[3-9])/, '');
  return number.length <= room ? number : number.replace(/\D/g, '').replace(/^(00)?86(?=1[3-9]\d{9}$)/, '');
}

/** What a search asks for: of a mobile number that was copied from the contacts its digits, else what was typed. */
export function searchedText(typed: string) {
  const number = plainNumber(typed.replace(/-/g, ''), Infinity);
  return /^1[3-9]\d{9}$/.test(number) ? number : typed.trim();
}

/**
 * What a field for digits holds after a change. What is typed key by key stays as it is, such as the dash of an office
 * number. Where there is no room left, what is put in is cut, never the digits behind it.
 */
export function numberAfter(text: string, before: string, maxLength = Infinity) {
  let same = 0;
  while (same < text.length && text[same] === before[same]) same++;
  const rest = before.slice(same);
  if (text.length > before.length && text.endsWith(rest)) {
    const added = text.slice(same, text.length - rest.length);
    const room = Math.max(0, maxLength - before.length);
    if (added.length === 1) return room ? text : before;
    const number = plainNumber(added, room);
    // Something else may have taken the place of all, and only end like it.
    const whole = plainNumber(text, maxLength);
    if (number.length > room && whole.length <= maxLength) return whole;
    return before.slice(0, same) + number.slice(0, room) + rest;
  }
  const isOneKey = before.endsWith(text.slice(same + 1));
  return isOneKey ? text : plainNumber(text, maxLength).slice(0, maxLength);
}
