/*
 * Renders the filter groups without owning the selection: the caller holds it and receives each
 * change as a function of the previous selection. Only the expanded state of the groups lives
 * here.
 */
import { useState } from 'react';

import { FilterCheck, type FilterOption } from '@/common';

import {
  loadingDayOptions,
  type SourceFilterOption,
  type SourceFilterOptions,
  type SourceFilterSelection,
} from './filter';

type SourceFilterGroupsProps = {
  options: SourceFilterOptions;
  selection: SourceFilterSelection;
  onChange: (change: (selection: SourceFilterSelection) => SourceFilterSelection) => void;
  showsGoods?: boolean;
  /** Whether tapping the selected day again keeps it selected. */
  keepsSelectedDay?: boolean;
};

/**
 * Three items take 93.6% of a row, which leaves 6.4% for the gaps between them.
 */
const wideItemStyle = { width: '31.2%' } as const;

/** The filters of the cargo hall: vehicle lengths, vehicle types, the loading day and the goods. */
export function SourceFilterGroups({
  options,
  selection,
  onChange,
  showsGoods,
  keepsSelectedDay,
}: SourceFilterGroupsProps) {
  // Keyed by group name; a group without an entry counts as collapsed.
  const [expandedGroups, setExpandedGroups] = useState<Record<string, boolean>>({});

  const renderGroup = (name: 'lengths' | 'types' | 'goods', title: string, itemStyle?: typeof wideItemStyle) => (
    <FilterCheck
      title={title}
      subTit="（可多选）"
      multiple
      isMore
      isExpand={expandedGroups[name] ?? false}
      itemStyle={itemStyle}
      list={options[name].map(({ id, name: text }: SourceFilterOption) => ({
        name: text,
        val: id,
        isClick: selection[name].includes(id),
      }))}
      listName={name}
      onChange={(key, value) => {
        // `FilterCheck` reports two things through one callback. The key equals `listName` when
        // the options changed; any other key carries the new expanded flag, which must not reach
        // the selection.
        if (key !== name) return setExpandedGroups((previous) => ({ ...previous, [name]: value as boolean }));
        const ids = (value as FilterOption[]).filter(({ isClick }) => isClick).map(({ val }) => String(val));
        // Replaces only this group's ids, so changes to other groups are kept.
        onChange((previous) => ({ ...previous, [name]: ids }));
      }}
    />
  );

  return (
    <>
      {renderGroup('lengths', '车长')}
      {renderGroup('types', '车型', wideItemStyle)}
      <FilterCheck
        title="装货时间"
        itemStyle={wideItemStyle}
        list={loadingDayOptions.map((day) => ({ ...day, isClick: day.val === selection.loadingDayCode }))}
        onChange={(_, value) => {
          // No clicked option means that the selected day was tapped again, which gives
          // `undefined`.
          const selectedDayCode = (value as ((typeof loadingDayOptions)[number] & FilterOption)[]).find(
            ({ isClick }) => isClick,
          )?.val;
          // With `keepsSelectedDay`, the previous day stays in that case; otherwise the day filter
          // is removed.
          onChange((previous) => ({
            ...previous,
            loadingDayCode: selectedDayCode ?? (keepsSelectedDay ? previous.loadingDayCode : undefined),
          }));
        }}
      />
      {showsGoods ? renderGroup('goods', '货物类型', wideItemStyle) : null}
    </>
  );
}
