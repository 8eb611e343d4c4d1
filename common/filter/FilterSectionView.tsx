/*
 * Chooses the fields for a filter section by the keys in its description: ranges, options or unit,
 * and otherwise a text field. Values come in as props, and edits go out as functions that turn the
 * previous value into the next. Options from a loader are handed to the caller as well and come
 * back as loadedOptions. Only a load failure and the expanded state are kept here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { ListButtonFooter } from '../lists/footers';
import { Spinner } from '../loading/Loading';

import { FilterCheck } from './FilterCheck';
import { FilterInput } from './FilterInput';
import { FilterInputTwo } from './FilterInputTwo';
import { FilterTime } from './FilterTime';
import { GroupedOptions } from './GroupedOptions';
import { isQuickRangeSelected } from './ranges';
import { Section } from './Section';
import type { AmountRange, DateRange, FilterSection, SectionValue } from './sections';

type OptionsSection = Extract<FilterSection, { options: unknown }>;
/**
 * The list form of options, without the loader function. A loader has to resolve to this same
 * type.
 */
export type LoadedOptions = Exclude<OptionsSection['options'], () => unknown>;

type SectionContentProps<SectionType, Value> = {
  section: SectionType;
  value: Value;
  /**
   * Takes a function because one tap can cause several edits. Selecting a quick range in
   * FilterTime reports startTime and then endTime. If both were based on the rendered value, the
   * second edit would undo the first.
   */
  onChange: (update: (value: Value) => SectionValue) => void;
  /**
   * Undefined means not loaded yet. An empty list counts as loaded and is not requested again.
   */
  loadedOptions?: LoadedOptions;
  onOptionsLoaded: (options: LoadedOptions) => void;
};

/**
 * Returns the options of a section. If necessary, loads them when the filter opens, and again when the user retries
 * after a failure.
 */
function useOptions(
  source: OptionsSection['options'],
  { loadedOptions, onOptionsLoaded }: Pick<SectionContentProps<0, 0>, 'loadedOptions' | 'onOptionsLoaded'>,
) {
  const options = typeof source === 'function' ? loadedOptions : source;
  const [failed, setFailed] = useState(false);
  // This drives the whole cycle. It is true on the first render without options, which starts the
  // load, and turns false on success or failure. retry clears the failure, so it becomes true
  // again and the effect runs once more.
  const isLoading = !options && !failed;
  useEffect(() => {
    if (!isLoading || typeof source !== 'function') return;
    // The cleanup clears this flag, so a result that arrives after unmounting is ignored.
    let isCurrent = true;
    // A rejected load calls this without an argument. A load that resolves to undefined is treated
    // as a failure too, while an empty list is a success.
    const handleLoadEnd = (newOptions?: LoadedOptions) =>
      isCurrent && (newOptions ? onOptionsLoaded(newOptions) : setFailed(true));
    source().then(handleLoadEnd, () => handleLoadEnd());
    return () => {
      isCurrent = false;
    };
    // A page may pass a new function with each render, but it loads the same options.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isLoading]);
  return { options, failed, retry: () => setFailed(false) };
}

function OptionsContent({
  section,
  value,
  onChange,
  ...loadingProps
}: SectionContentProps<OptionsSection, (string | number)[]>) {
  const { title, multiple, startsCollapsed } = section;
  const { options, failed, retry } = useOptions(section.options, loadingProps);
  // A collapsed section starts open if it already has a selection, so that the selection is
  // visible. This is only the initial state: later changes of the value don't open or close the
  // section.
  const [isOpen, setIsOpen] = useState(!startsCollapsed || value.length > 0);
  if (!options) {
    return (
      <Section title={title}>
        {failed ? (
          <ListButtonFooter text="加载失败，点击重试" onPress={retry} />
        ) : (
          <View style={styles.loading}>
            <Spinner />
          </View>
        )}
      </Section>
    );
  }
  if (!options.length && section.emptyText) {
    return (
      <Section title={title}>
        <Text style={styles.empty}>{section.emptyText}</Text>
      </Section>
    );
  }
  // One option with a group is enough to switch the whole section to the two-column display.
  if (options.some(({ group }) => group)) {
    // A group section holds at most one value after a tap: with [3] selected, tapping 3 gives []
    // and tapping 5 gives [5].
    const handleSelect = ({ val }: { val: string | number }) =>
      onChange((previous) => (previous.includes(val) ? [] : [val]));
    return <GroupedOptions title={title} options={options} value={value} onSelect={handleSelect} />;
  }
  return (
    <FilterCheck
      title={title}
      subTit={multiple ? '（可多选）' : undefined}
      multiple={multiple}
      isMore={startsCollapsed && options.length > 4}
      isExpand={isOpen}
      itemStyle={section.wideOptions && (section.wideOptions === 'half' ? styles.half : styles.wide)}
      list={options.map((option) => ({ ...option, isClick: value.includes(option.val) }))}
      listName="options"
      onChange={(name, newOptions) => {
        // FilterCheck reports everything through one callback. Any name other than the listName
        // above is taken as a tap on the expand control.
        if (name !== 'options') return setIsOpen(!isOpen);
        // The list comes back with its isClick flags, but only the values are stored: with 1 and 3
        // clicked out of 1, 2 and 3, the result is [1, 3].
        const selectedOptions = (newOptions as { val: string | number; isClick: boolean }[]).filter(
          ({ isClick }) => isClick,
        );
        // With preventsDeselect, an empty selection is dropped. As isClick is derived from the
        // value, the old option then stays selected.
        if (selectedOptions.length || !section.preventsDeselect) onChange(() => selectedOptions.map(({ val }) => val));
      }}
    />
  );
}

function DatesContent({
  section,
  value,
  onChange,
}: SectionContentProps<Extract<FilterSection, { ranges: unknown }>, DateRange>) {
  const { addsOneDay, countsMonthsAs30Days } = section;
  // Each option carries the section's flags because FilterTime computes the dates of a tapped
  // option from that option alone.
  const options = section.ranges.map((name) => ({ name, val: name, addsOneDay, countsMonthsAs30Days }));
  return (
    <FilterTime
      title={section.title}
      list={options.map((option) => ({ ...option, isClick: isQuickRangeSelected(option, value) }))}
      {...value}
      // The selected quick range is derived from the dates, so only the dates are stored.
      onChange={(name, date) => name !== 'timesArr' && onChange((range) => ({ ...range, [name]: date }))}
    />
  );
}

/** Renders a section of a filter from its description. */
export function FilterSectionView({ section, ...props }: SectionContentProps<FilterSection, never>) {
  if ('ranges' in section) return <DatesContent section={section} {...props} />;
  if ('options' in section) return <OptionsContent section={section} {...props} />;
  if ('unit' in section) {
    const { title, unit } = section;
    // The value is typed as never because it depends on the kind of section. The check for unit
    // has settled the kind, which is what this cast relies on.
    const handleChange = props.onChange as (update: (amounts: AmountRange) => SectionValue) => void;
    return (
      <FilterInputTwo
        title={title}
        unit={unit}
        {...(props.value as AmountRange)}
        onChange={(name, amount) => handleChange((amounts) => ({ ...amounts, [name]: amount }))}
      />
    );
  }
  // The text is stored trimmed, so " abc " becomes "abc" and spaces alone become an empty text.
  const { title, placeholder } = section;
  return (
    <FilterInput
      title={title}
      placeholder={placeholder}
      value={props.value}
      onChange={(text) => props.onChange(() => text.trim())}
    />
  );
}

const styles = StyleSheet.create({
  loading: { height: 60, alignItems: 'center', justifyContent: 'center' },
  wide: { width: '98%' },
  half: { width: px2dp(330) },
  empty: { marginHorizontal: '1%', fontSize: px2dp(28), lineHeight: px2dp(72), color: Colors.text3 },
});
