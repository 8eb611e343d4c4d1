import { type Ref, useRef, useState } from 'react';

import { useHandle } from '@/app/host';
import { sourceStates } from '@/business/source';
import { FilterCheck, FilterInput, FilterTime, QVFilter, type SearchBarHandle } from '@/common';
import { getQuickRangeDates } from '@/common/filter/ranges';

type SourceFilterValues = {
  goodsTypeName: string;
  /** Whether carriers are assigned: 1 = yes, 2 = no. */
  zhiDing: number | '';
  startTime: string;
  endTime: string;
  /** Name of the quick range that sets the dates, such as "近3天". */
  quickRangeName?: string;
  /** Comma-separated status codes. */
  statusStr: string;
};
export const emptyFilter: SourceFilterValues = {
  goodsTypeName: '',
  zhiDing: '',
  startTime: '',
  endTime: '',
  statusStr: '',
};
export type SourceFilterHandle = { reset(): void };

type PublishedSourceFilterProps = {
  ref?: Ref<SourceFilterHandle>;
  isShowFilter: boolean;
  /** Called to update the page's filter. The values are only included after a tap on "确定". */
  onChange: (values: Partial<SourceFilterValues> & { isShowFilter: boolean }) => unknown;
};

type Option = { name: string; val: number; isClick?: boolean };

const createSelection = () => ({
  timesArr: ['今天', '近3天', '近7天', '近15天'].map((name, index): Option => ({ name, val: [1, 3, 7, 15][index] })),
  startTime: '',
  endTime: '',
  status: sourceStates as Option[],
  zhiDing: [
    { name: '是', val: 1 },
    { name: '否', val: 2 },
  ] as Option[],
  goodsTypeName: '',
});

/** Returns the first and last day. A quick range, such as "近3天", is always counted from today. */
export function datesOf({
  quickRangeName,
  startTime,
  endTime,
}: Pick<SourceFilterValues, 'quickRangeName' | 'startTime' | 'endTime'>) {
  const [start, end] = (quickRangeName && getQuickRangeDates({ name: quickRangeName })) || [startTime, endTime];
  return { startTime: start, endTime: end };
}

const selectedValuesOf = (options: Option[]) => options.filter(({ isClick }) => isClick).map(({ val }) => val);

/**
 * A drawer that filters the published sources. It keeps the user's selection, but the list changes only after a tap on
 * "确定".
 */
export function PublishedSourceFilter({ ref, isShowFilter, onChange }: PublishedSourceFilterProps) {
  const [selection, setSelection] = useState(createSelection);
  const quickRangeName = selection.timesArr.find(({ isClick }) => isClick)?.name;
  const { startTime, endTime } = selection;
  const goodsNameInputRef = useRef<SearchBarHandle>(null);
  const setField = (name: string, value: unknown) => setSelection((previous) => ({ ...previous, [name]: value }));
  const reset = () => {
    setSelection(createSelection());
    goodsNameInputRef.current?.clear();
  };
  useHandle(ref, { reset });

  const submit = () =>
    onChange({
      goodsTypeName: selection.goodsTypeName.trim(),
      zhiDing: selectedValuesOf(selection.zhiDing)[0] ?? '',
      startTime,
      endTime,
      quickRangeName,
      statusStr: selectedValuesOf(selection.status).join(','),
      isShowFilter: false,
    });
  return (
    <QVFilter
      visible={isShowFilter}
      changeVisible={() => onChange({ isShowFilter: false })}
      reset={reset}
      submit={submit}
    >
      <FilterTime
        title="发布时间"
        labels={{ start: '开始时间', separator: '-', end: '结束时间' }}
        list={selection.timesArr}
        {...datesOf({ quickRangeName, startTime, endTime })}
        onChange={setField}
      />
      <FilterCheck
        title="状态"
        subTit="(可多选)"
        multiple
        list={selection.status}
        listName="status"
        onChange={setField}
      />
      <FilterCheck
        title="是否指定承运方"
        list={selection.zhiDing}
        listName="zhiDing"
        // Tapping the selected option doesn't deselect it. The user can only switch to the other option.
        onChange={(name, list) => selectedValuesOf(list as Option[]).length && setField(name, list)}
      />
      <FilterInput
        ref={goodsNameInputRef}
        title="货物名称"
        placeholder="请输入货物名称"
        value={selection.goodsTypeName}
        onChange={(text) => setField('goodsTypeName', text)}
      />
    </QVFilter>
  );
}

/** Returns how many groups of the filter are in use. An end date alone does not count. */
export const countActiveFilters = ({ goodsTypeName, statusStr, startTime, zhiDing }: SourceFilterValues) =>
  [goodsTypeName, statusStr, startTime, zhiDing].filter(Boolean).length;
