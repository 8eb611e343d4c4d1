import dayjs from 'dayjs';

import type { FilterOption } from './choices';
import { datesOf, isRange } from './ranges';

type Value = string | number;
/** Options that name their `group` are shown by groups. */
type Option = Pick<FilterOption, 'name'> & { val: Value; group?: string };
export type DateRange = { startTime: string; endTime: string };

type OptionsSection = {
  title: string;
  /** What to choose from, or how to load it when the filter is opened; nothing says that it failed. */
  options: readonly Option[] | (() => Promise<readonly Option[] | undefined>);
  several?: boolean;
  /** Of one choice: a second tap leaves it chosen. */
  firm?: boolean;
  /** Stands there when there is nothing to choose. */
  none?: string;
  /** One below the other, for names as long as those of companies; or two to a line. */
  wide?: boolean | 'half';
  /** Shows one line of options until the user wants all. */
  folded?: boolean;
  /** The values chosen at first, and again after "重置". */
  preset?: readonly Value[];
  /** Chosen at first in place of `preset`, and not again after "重置". */
  first?: readonly Value[];
};
type DatesSection = {
  title: string;
  /** The quick ranges, such as "近3天"; the two dates are there in any case. */
  ranges: readonly string[];
  /** Their days end yesterday, and today comes on top. */
  todayOnTop?: boolean;
  /** A month has 30 days, today counted. */
  evenMonths?: boolean;
  /** The platform takes no half range: "确定" waits for the second day. */
  needsBoth?: boolean;
  /** The quick range that is chosen at first, and again after "重置". */
  preset?: string;
  /** Chosen at first in place of `preset`, and not again after "重置". */
  first?: string;
};
type TextSection = {
  title: string;
  placeholder: string;
  preset?: string;
  /** There at first in place of `preset`, and not again after "重置". */
  first?: string;
};

export type Amounts = { minBalance: string; maxBalance: string };
type AmountsSection = {
  title: string;
  /** Stands behind the smallest and the largest amount. */
  unit: string;
  /** The list follows while the user types, not only after "确定". */
  atOnce?: boolean;
};

export type FilterSection = OptionsSection | DatesSection | TextSection | AmountsSection;
export type FilterSections = Readonly<Record<string, FilterSection>>;
/** The sections of a screen of which some users do not need all. */
export type SomeSections = Readonly<Record<string, FilterSection | undefined>>;

/** What is chosen in a section: one value or none, a list of values, two dates, two amounts, or a text. */
type ChoiceIn<Section> = Section extends undefined
  ? undefined
  : Section extends { ranges: unknown }
    ? DateRange
    : Section extends { unit: string }
      ? Amounts
      : Section extends { placeholder: unknown }
        ? string
        : Section extends { several: true }
          ? Value[]
          : Value | undefined;
export type FilterChoices<Sections> = { -readonly [Name in keyof Sections]: ChoiceIn<Sections[Name]> };

export type Held = Value[] | DateRange | Amounts | string;
export type HeldChoices = Record<string, Held>;

const mapped = <From, To>(record: Readonly<Record<string, From>>, change: (value: From, name: string) => To) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(value, name)]));

const namedRange = (section: DatesSection, name = '', day?: string): DateRange => {
  const [startTime, endTime] = datesOf({ ...section, name }, day) ?? ['', ''];
  return { startTime, endTime };
};

const presetOf = (section: FilterSection): Held => {
  if ('ranges' in section) return namedRange(section, section.preset);
  if ('unit' in section) return { minBalance: '', maxBalance: '' };
  return 'placeholder' in section ? (section.preset ?? '') : [...(section.preset ?? [])];
};
export const presetsOf = (sections: FilterSections): HeldChoices => mapped(sections, presetOf);
export const firstOf = (sections: FilterSections): HeldChoices =>
  mapped(sections, (section) => {
    const first = 'first' in section ? section.first : undefined;
    if (!first) return presetOf(section);
    if ('ranges' in section) return namedRange(section, section.first);
    return typeof first === 'string' ? first : [...first];
  });

/** The choices of one day on another: quick ranges go along, dates that were picked by hand stay. */
export const movedTo = (day: string, sections: FilterSections, held: HeldChoices, from: string): HeldChoices =>
  mapped(held, (value, name) => {
    const section = sections[name];
    if (!section || !('ranges' in section)) return value;
    const { ranges, first = '', preset = '' } = section;
    const range = [...ranges, first, preset].find((one) =>
      isRange({ ...section, name: one }, value as DateRange, from),
    );
    return range ? namedRange(section, range, day) : value;
  });

/** The marks of options that are on offer; a screen can change them. */
const offered = (section: FilterSection, held: Held) => {
  const options = 'options' in section && typeof section.options !== 'function' ? section.options : undefined;
  return options && Array.isArray(held) ? held.filter((value) => options.some(({ val }) => val === value)) : held;
};

/** Whether a section narrows the list. */
export function isUsed(section: FilterSection, held: Held) {
  const marks = offered(section, held);
  return typeof marks === 'string' || Array.isArray(marks) ? marks.length > 0 : Object.values(marks).some(Boolean);
}

export const isHalf = ({ startTime, endTime }: Partial<DateRange>) => !startTime !== !endTime;
export const isUnfinished = (section: FilterSection, held: Held) =>
  'ranges' in section && Boolean(section.needsBoth) && isHalf(held as DateRange);

/** The choices as the screen gets them. */
export const choicesOf = <Sections extends FilterSections>(sections: Sections, held: HeldChoices) =>
  mapped(held, (value, name) => {
    const section = sections[name];
    const marks = offered(section, value);
    return 'options' in section && !section.several ? (marks as Value[])[0] : marks;
  }) as FilterChoices<Sections>;

/** Whose work a list shows: "1" what its reader has made himself. */
export const creatorSection = {
  title: '谁创建的',
  options: [
    { name: '只看我的', val: '1' },
    { name: '查看全部', val: '2' },
  ],
} as const;

/** What long lists start with. */
export const lastMonth = (): DateRange => ({
  startTime: dayjs().subtract(1, 'month').format('YYYY-MM-DD'),
  endTime: dayjs().format('YYYY-MM-DD'),
});

/** A range of days as most services want it: from the first second to the last. */
export const wholeDays = ({ startTime, endTime }: DateRange): DateRange => ({
  startTime: startTime && `${startTime} 00:00:00`,
  endTime: endTime && `${endTime} 23:59:59`,
});
