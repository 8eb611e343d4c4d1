import { SearchFilterBar, wholeDays } from '@/common';
import { type SearchFilterBarProps } from '@/common/filter/SearchFilterBar';
import { type FilterSections } from '@/common/filter/sections';

type Options = readonly { name: string; val: number | string }[];
type RecordFilterProps = Pick<SearchFilterBarProps<FilterSections>, 'marks' | 'resetApplies'> & {
  /** The states to choose from, or how to load them; without them only the time narrows the list. */
  states?: Options | (() => Promise<Options | undefined>);
  /** Names of the quick ranges. */
  ranges?: readonly string[];
  onChange: (chosen: { state: string; startTime: string; endTime: string }) => unknown;
};

const usualRanges = ['昨天', '近3天', '近7天', '近15天'];

/** Narrows a list of applications by when they were made and how they stand. */
export function RecordFilter({ states, ranges = usualRanges, onChange, ...filter }: RecordFilterProps) {
  return (
    <SearchFilterBar
      {...filter}
      sections={{
        created: { title: '时间段', ranges, todayOnTop: true, needsBoth: true },
        state: states && { title: '状态', options: states },
      }}
      hasChips
      onChange={(_text, choices) => onChange({ ...wholeDays(choices.created), state: String(choices.state ?? '') })}
    />
  );
}
