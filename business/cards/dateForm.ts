import dayjs from 'dayjs';

/** A time of the card services in a pattern of yyyy, MM, dd, hh (of 24), mm and ss; nothing for no time. */
export function dateForm(time: string | number | Date | null | undefined, pattern: string) {
  const date = dayjs(time || NaN);
  if (!date.isValid()) return '';
  return date.format(pattern.replace('yyyy', 'YYYY').replace('dd', 'DD').replace('hh', 'HH'));
}
