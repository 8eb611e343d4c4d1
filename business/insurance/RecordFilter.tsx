import { SearchFilterBar, toDateTimeRange } from '@/common';
import { type SearchFilterBarProps } from '@/common/filter/SearchFilterBar';
import { type FilterSections } from '@/common/filter/sections';

type StateOptions = readonly { name: string; val: number | string }[];
type RecordFilterProps = Pick<SearchFilterBarProps<FilterSections>, 'unconfirmedSelection' | 'submitOnReset'> & {
  /** The states to choose from, or a function that loads them. If omitted, the list can only be filtered by time. */
  states?: StateOptions | (() => Promise<StateOptions | undefined>);
  /** The names of the preset date ranges. */
  ranges?: readonly string[];
  onChange: (values: { state: string; startTime: string; endTime: string }) => unknown;
};

const defaultRanges = ['昨天', '近3天', '近7天', '近15天'];

/** Filters a list of insurance applications by date and state. */
export function RecordFilter({ states, ranges = defaultRanges, onChange, ...filterProps }: RecordFilterProps) {
  return (
    <SearchFilterBar
      {...filterProps}
      sections={{
        created: { title: '时间段', ranges, addsOneDay: true, requiresBothDatesOrNone: true },
        state: states && { title: '状态', options: states },
      }}
      showsOnlyChips
      onChange={(_text, selection) =>
        onChange({ ...toDateTimeRange(selection.created), state: String(selection.state ?? '') })
      }
    />
  );
}
