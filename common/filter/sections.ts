import dayjs from 'dayjs';

import type { FilterOption } from './filterOptions';
import { getQuickRangeDates, isQuickRangeSelected } from './ranges';

type Value = string | number;
type Option = Pick<FilterOption, 'name'> & { val: Value; group?: string };
export type DateRange = { startTime: string; endTime: string };

type OptionsSection = {
  title: string;
  /** The options, or a function that loads them when the filter opens. It returns undefined if loading fails. */
  options: readonly Option[] | (() => Promise<readonly Option[] | undefined>);
  multiple?: boolean;
  /** Without `multiple`: a second tap does not deselect the option. */
  preventsDeselect?: boolean;
  /** Shown if there are no options. */
  emptyText?: string;
  /** Shows only one option per line, or two with 'half', for long names such as company names. */
  wideOptions?: boolean | 'half';
  /** Shows only one line of options until the user expands the section. */
  startsCollapsed?: boolean;
  /** The values that are selected initially and after "重置". */
  preset?: readonly Value[];
  /** The initial selection if it differs from `preset`. "重置" still selects `preset`. */
  initialValue?: readonly Value[];
};
type DatesSection = {
  title: string;
  /** The quick ranges, such as "近3天". The two date fields are always shown. */
  ranges: readonly string[];
  /** Adds one day to a quick range of days, so that "近3天" is today and the three days before it. */
  addsOneDay?: boolean;
  /** Counts a month as 30 days, so that "近1月" is today and the 29 days before it. */
  countsMonthsAs30Days?: boolean;
  /**
   * The platform doesn't accept a range with only one date, so "确定" is disabled until the user has selected the second
   * one.
   */
  requiresBothDatesOrNone?: boolean;
  /** The quick range that is selected initially and after "重置". */
  preset?: string;
  /** The initial selection if it differs from `preset`. "重置" still selects `preset`. */
  initialValue?: string;
};
type TextSection = {
  title: string;
  placeholder: string;
  preset?: string;
  /** The initial text if it differs from `preset`. "重置" still restores `preset`. */
  initialValue?: string;
};

export type AmountRange = { minBalance: string; maxBalance: string };
type AmountsSection = {
  title: string;
  /** Shown after the minimum and after the maximum amount. */
  unit: string;
  /** Requests the list as the user types, not only after "确定". */
  appliesWhileTyping?: boolean;
};

export type FilterSection = OptionsSection | DatesSection | TextSection | AmountsSection;
export type FilterSections = Readonly<Record<string, FilterSection>>;
/** Filter sections, some of which are undefined because this user does not need them. */
export type OptionalSections = Readonly<Record<string, FilterSection | undefined>>;

/** The selection in a section: one value or undefined, a list of values, two dates, two amounts, or text. */
type SelectionOf<Section> = Section extends undefined
  ? undefined
  : Section extends { ranges: unknown }
    ? DateRange
    : Section extends { unit: string }
      ? AmountRange
      : Section extends { placeholder: unknown }
        ? string
        : Section extends { multiple: true }
          ? Value[]
          : Value | undefined;
export type FilterSelection<Sections> = { -readonly [Name in keyof Sections]: SelectionOf<Sections[Name]> };

export type SectionValue = Value[] | DateRange | AmountRange | string;
export type SectionValues = Record<string, SectionValue>;

const mapValues = <From, To>(record: Readonly<Record<string, From>>, mapValue: (value: From, name: string) => To) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, mapValue(value, name)]));

const toDateRange = (section: DatesSection, name = '', day?: string): DateRange => {
  const [startTime, endTime] = getQuickRangeDates({ ...section, name }, day) ?? ['', ''];
  return { startTime, endTime };
};

const presetOf = (section: FilterSection): SectionValue => {
  if ('ranges' in section) return toDateRange(section, section.preset);
  if ('unit' in section) return { minBalance: '', maxBalance: '' };
  return 'placeholder' in section ? (section.preset ?? '') : [...(section.preset ?? [])];
};
export const getPresetValues = (sections: FilterSections): SectionValues => mapValues(sections, presetOf);
export const getInitialValues = (sections: FilterSections): SectionValues =>
  mapValues(sections, (section) => {
    const initialValue = 'initialValue' in section ? section.initialValue : undefined;
    if (!initialValue) return presetOf(section);
    if ('ranges' in section) return toDateRange(section, section.initialValue);
    return typeof initialValue === 'string' ? initialValue : [...initialValue];
  });

/**
 * Updates the selections when a new `day` begins: quick ranges such as "近3天" get new dates, but dates that the user has
 * selected stay.
 */
export const updateQuickRanges = (
  day: string,
  sections: FilterSections,
  values: SectionValues,
  previousDay: string,
): SectionValues =>
  mapValues(values, (value, name) => {
    const section = sections[name];
    if (!section || !('ranges' in section)) return value;
    const { ranges, initialValue = '', preset = '' } = section;
    const selectedRangeName = [...ranges, initialValue, preset].find((rangeName) =>
      isQuickRangeSelected({ ...section, name: rangeName }, value as DateRange, previousDay),
    );
    return selectedRangeName ? toDateRange(section, selectedRangeName, day) : value;
  });

/** Returns the selected values that are still among the options, because a page can change its options. */
const getAvailableSelection = (section: FilterSection, selection: SectionValue) => {
  const options = 'options' in section && typeof section.options !== 'function' ? section.options : undefined;
  return options && Array.isArray(selection)
    ? selection.filter((value) => options.some(({ val }) => val === value))
    : selection;
};

/** Whether a section filters the list. */
export function isSectionActive(section: FilterSection, selection: SectionValue) {
  const availableSelection = getAvailableSelection(section, selection);
  return typeof availableSelection === 'string' || Array.isArray(availableSelection)
    ? availableSelection.length > 0
    : Object.values(availableSelection).some(Boolean);
}

export const hasOnlyOneDate = ({ startTime, endTime }: Partial<DateRange>) => !startTime !== !endTime;
export const isSectionIncomplete = (section: FilterSection, selection: SectionValue) =>
  'ranges' in section && Boolean(section.requiresBothDatesOrNone) && hasOnlyOneDate(selection as DateRange);

/** Converts the stored selection to the values that the page receives. */
export const toFilterSelection = <Sections extends FilterSections>(sections: Sections, values: SectionValues) =>
  mapValues(values, (value, name) => {
    const section = sections[name];
    const availableSelection = getAvailableSelection(section, value);
    return 'options' in section && !section.multiple ? (availableSelection as Value[])[0] : availableSelection;
  }) as FilterSelection<Sections>;

/** A section for choosing whose records a list shows. "1" shows only those created by the user. */
export const creatorSection = {
  title: '谁创建的',
  options: [
    { name: '只看我的', val: '1' },
    { name: '查看全部', val: '2' },
  ],
} as const;

/** Returns the default date range for long lists: from a month ago until today. */
export const getPastMonthRange = (): DateRange => ({
  startTime: dayjs().subtract(1, 'month').format('YYYY-MM-DD'),
  endTime: dayjs().format('YYYY-MM-DD'),
});

/** Converts a range of days to the format that most services expect: from the first second to the last. */
export const toDateTimeRange = ({ startTime, endTime }: DateRange): DateRange => ({
  startTime: startTime && `${startTime} 00:00:00`,
  endTime: endTime && `${endTime} 23:59:59`,
});
