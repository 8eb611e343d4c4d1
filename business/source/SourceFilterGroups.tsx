import { useState } from 'react';

import { FilterCheck, type FilterOption } from '@/common';

import { loadingDays, type SourceOption, type SourceOptions, type SourceSelection } from './filter';

type SourceFilterGroupsProps = {
  options: SourceOptions;
  selection: SourceSelection;
  onChange: (change: (selection: SourceSelection) => SourceSelection) => void;
  withGoods?: boolean;
  /** Whether tapping the selected day again keeps it selected. */
  keepsSelectedDay?: boolean;
};

const wide = { width: '31.2%' } as const;

/** The filters of the cargo hall: vehicle lengths, vehicle types, the loading day and the goods. */
export function SourceFilterGroups({
  options,
  selection,
  onChange,
  withGoods,
  keepsSelectedDay,
}: SourceFilterGroupsProps) {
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
        isClick: selection[name].includes(id),
      }))}
      listName={name}
      onChange={(changed, value) => {
        if (changed !== name) return setOpen((previous) => ({ ...previous, [name]: value as boolean }));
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
        list={loadingDays.map((day) => ({ ...day, isClick: day.val === selection.day }))}
        onChange={(_, value) => {
          const chosen = (value as ((typeof loadingDays)[number] & FilterOption)[]).find(({ isClick }) => isClick)?.val;
          onChange((all) => ({ ...all, day: chosen ?? (keepsSelectedDay ? all.day : undefined) }));
        }}
      />
      {withGoods ? group('goods', '货物类型', wide) : null}
    </>
  );
}
