import dayjs from 'dayjs';

import { type DropdownOption } from '@/common';
import type { Entry } from '@/common/loan';

export type Range = { start: string; end: string };

const lastMonths = (count: number): Range => {
  const today = dayjs();
  return { start: today.subtract(count, 'month').format('YYYY-MM-DD'), end: today.format('YYYY-MM-DD') };
};

export const timeOptions = (): DropdownOption<Range | undefined>[] => [
  { key: 0, label: '全部' },
  { key: 1, label: '近一个月', value: lastMonths(1) },
  { key: 2, label: '近三个月', value: lastMonths(3) },
];

/** A dictionary's entries as choices, after one that stands for all of them; none before it has loaded. */
export const optionsOf = (entries: readonly Entry[] | null | undefined, all = '全部'): DropdownOption<string>[] =>
  entries
    ? [
        { key: 'ALL', label: all, value: '' },
        ...entries.map(({ code, name }) => ({ key: code, label: name, value: code })),
      ]
    : [];
