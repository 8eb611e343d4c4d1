import { useState } from 'react';

import { FilterCheck, type FilterOption } from '@/common';

import { loadingDays, type SourceMarks, type SourceOption, type SourceOptions } from './filter';

type SourceFilterGroupsProps = {
  options: SourceOptions;
  marks: SourceMarks;
  onChange: (change: (marks: SourceMarks) => SourceMarks) => void;
  withGoods?: boolean;
  /** Whether tapping the selected day again keeps it selected. */
  keepsDay?: boolean;
};

const wide = { width: '31.2%' } as const;

/** The filters of the cargo hall: vehicle lengths, vehicle types, the loading day and the goods. */
export function SourceFilterGroups({ options, marks, onChange, withGoods, keepsDay }: SourceFilterGroupsProps) {
  const [open, setOpen] = useState<Record<string, boolean>>({});

  const group = (name: 'lengths' | 'types' | 'goods', title: string, itemStyle?: typeof wide) => (
    <FilterCheck
      title={title}
      subTit="（可多选）"
      multiple
      isMore
      isExpand={open[name] ?? false}
      itemStyle={itemStyle}
      list={options[name].map(({ id, name: text }: SourceOption) => ({
        name: text,
        val: id,
        isClick: marks[name].includes(id),
      }))}
      listName={name}
      onChange={(changed, value) => {
        if (changed !== name) return setOpen((all) => ({ ...all, [name]: value as boolean }));
        const ids = (value as FilterOption[]).filter(({ isClick }) => isClick).map(({ val }) => String(val));
        onChange((all) => ({ ...all, [name]: ids }));
      }}
    />
  );

  return (
    <>
      {group('lengths', '车长')}
      {group('types', '车型', wide)}
      <FilterCheck
        title="装货时间"
        itemStyle={wide}
        list={loadingDays.map((day) => ({ ...day, isClick: day.val === marks.day }))}
        onChange={(_, value) => {
          const chosen = (value as ((typeof loadingDays)[number] & FilterOption)[]).find(({ isClick }) => isClick)?.val;
          onChange((all) => ({ ...all, day: chosen ?? (keepsDay ? all.day : undefined) }));
        }}
      />
      {withGoods ? group('goods', '货物类型', wide) : null}
    </>
  );
}
