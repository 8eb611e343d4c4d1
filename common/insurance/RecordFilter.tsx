import { SearchFilterBar, type SearchFilterBarProps } from '../filter/SearchFilterBar';
import { type FilterSections, wholeDays } from '../filter/sections';

type Options = readonly { name: string; val: number | string }[];
type RecordFilterProps = Pick<SearchFilterBarProps<FilterSections>, 'marks' | 'resetApplies'> & {
  /** The states to choose from, or how to load them; without them only the time narrows the list. */
  states?: Options | (() => Promise<Options | undefined>);
  /** Names of the quick ranges. */
  ranges?: readonly string[];
  onChange: (chosen: { state: string; startTime: string; endTime: string }) => unknown;
};

const usualRanges = ['昨天', '近3天', '近7天', '近15天'];
const sectionsOf = ({ states: options = [], ranges = usualRanges }: Pick<RecordFilterProps, 'states' | 'ranges'>) => ({
  created: { title: '时间段', ranges, todayOnTop: true },
  state: { title: '状态', options },
});

/** Narrows a list of applications by when they were made and how they stand. */
export function RecordFilter({ states, ranges, onChange, ...filter }: RecordFilterProps) {
  const { created, state } = sectionsOf({ states, ranges });
  return (
    <SearchFilterBar
      {...filter}
      sections={states ? { created, state } : ({ created } as unknown as ReturnType<typeof sectionsOf>)}
      hasChips
      onChange={(_text, choices) => onChange({ ...wholeDays(choices.created), state: String(choices.state ?? '') })}
    />
  );
}
