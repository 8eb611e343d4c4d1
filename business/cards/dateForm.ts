import dayjs from 'dayjs';

/**
 * Formats a time from the card services. The pattern may contain yyyy, MM, dd, hh (24-hour), mm and ss. Returns an
 * empty string if there is no time.
 */
export function dateForm(time: string | number | Date | null | undefined, pattern: string) {
  const date = dayjs(time || NaN);
  if (!date.isValid()) return '';
  return date.format(pattern.replace('yyyy', 'YYYY').replace('dd', 'DD').replace('hh', 'HH'));
}
