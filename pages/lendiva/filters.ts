import dayjs from 'dayjs';

import type { Entry } from '@/business/loan';
import { type DropdownOption } from '@/common';

/** The months up to today; without a number all times. */
export function lastMonths(count?: number) {
  if (!count) return { startTime: '', endTime: '' };
  const today = dayjs();
  return { startTime: today.subtract(count, 'month').format('YYYY-MM-DD'), endTime: today.format('YYYY-MM-DD') };
}

/** Their values are numbers of months. */
export const timeOptions: DropdownOption<number | undefined>[] = [
  { key: 0, label: '全部' },
  { key: 1, label: '近一个月', value: 1 },
  { key: 2, label: '近三个月', value: 3 },
];

/** A dictionary's entries as choices, after one that stands for all of them; none before it has loaded. */
export const optionsOf = (entries: readonly Entry[] | null | undefined, all = '全部'): DropdownOption<string>[] =>
  entries
    ? [
        { key: 'ALL', label: all, value: '' },
        ...entries.map(({ code, name }) => ({ key: code, label: name, value: code })),
      ]
    : [];
