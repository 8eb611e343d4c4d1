import dayjs from 'dayjs';

import type { DictionaryEntry } from '@/business/loan';
import { type DropdownOption } from '@/common';

/** Returns the date range of the last `count` months up to today, or empty dates for no limit. */
export function getLastMonthsRange(count?: number) {
  if (!count) return { startTime: '', endTime: '' };
  const today = dayjs();
  return { startTime: today.subtract(count, 'month').format('YYYY-MM-DD'), endTime: today.format('YYYY-MM-DD') };
}

/** The values are numbers of months. */
export const timeOptions: DropdownOption<number | undefined>[] = [
  { key: 0, label: '全部' },
  { key: 1, label: '近一个月', value: 1 },
  { key: 2, label: '近三个月', value: 3 },
];

/**
 * Returns an option for "all", followed by one for each entry of a dictionary. Returns no options until the dictionary
 * has loaded.
 */
export const toFilterOptions = (
  entries: readonly DictionaryEntry[] | null | undefined,
  allLabel = '全部',
): DropdownOption<string>[] =>
  entries
    ? [
        { key: 'ALL', label: allLabel, value: '' },
        ...entries.map(({ code, name }) => ({ key: code, label: name, value: code })),
      ]
    : [];
