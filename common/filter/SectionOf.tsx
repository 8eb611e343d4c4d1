/*
 * Renders one section of a filter, picking the input from the fields that its description has. The
 * selection lives with the parent: a part shows the value it gets and reports a change as a
 * function from the present value to the next. Options may come as a list or as a loading
 * function; a loaded list goes up through onLoaded and has to come back as loaded. Only the
 * failure flag and the folded state are kept here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { ListAskFooter } from '../lists/footers';
import { Spinner } from '../loading/Loading';

import { FilterCheck } from './FilterCheck';
import { FilterInput } from './FilterInput';
import { FilterInputTwo } from './FilterInputTwo';
import { FilterTime } from './FilterTime';
import { GroupedOptions } from './GroupedOptions';
import { isRange } from './ranges';
import { Section } from './Section';
import type { Amounts, DateRange, FilterSection, Held } from './sections';

type OptionsSection = Extract<FilterSection, { options: unknown }>;
/**
 * The list alone, without the variant that is a loading function.
 */
export type LoadedOptions = Exclude<OptionsSection['options'], () => unknown>;

type PartProps<Kind, Value> = {
  section: Kind;
  value: Value;
  /**
   * Takes a function, not a value, so a part can change one field, or toggle a choice, based on
   * the value at that moment.
   */
  onChange: (change: (value: Value) => Held) => void;
  loaded?: LoadedOptions;
  onLoaded: (options: LoadedOptions) => void;
};

/**
 * Returns the options of a section. If necessary, loads them when the filter opens, and again when the user retries
 * after a failure.
 */
function useOptions(
  source: OptionsSection['options'],
  { loaded, onLoaded }: Pick<PartProps<0, 0>, 'loaded' | 'onLoaded'>,
) {
  const options = typeof source === 'function' ? loaded : source;
  const [failed, setFailed] = useState(false);
  // Drives the effect below: true before the first load, false after a result or a failure, and
  // true again when a retry clears the failure.
  const isMissing = !options && !failed;
  useEffect(() => {
    if (!isMissing || typeof source !== 'function') return;
    let isWanted = true;
    // An undefined result counts as a failure, but an empty list counts as loaded. After cleanup a
    // late answer is dropped.
    const take = (found?: LoadedOptions) => isWanted && (found ? onLoaded(found) : setFailed(true));
    source().then(take, () => take());
    return () => {
      isWanted = false;
    };
    // A page may pass a new function with each render, but it loads the same options.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isMissing]);
  return { options, failed, retry: () => setFailed(false) };
}

function OptionsPart({ section, value, onChange, ...source }: PartProps<OptionsSection, (string | number)[]>) {
  const { title, several, folded } = section;
  const { options, failed, retry } = useOptions(section.options, source);
  // A folded section starts open if something in it is selected, so that the selection is visible.
  // This is decided only on the first render.
  const [isOpen, setIsOpen] = useState(!folded || value.length > 0);
  if (!options) {
    return (
      <Section title={title}>
        {failed ? (
          <ListAskFooter text="加载失败，点击重试" onPress={retry} />
        ) : (
          <View style={styles.wait}>
            <Spinner />
          </View>
        )}
      </Section>
    );
  }
  if (!options.length && section.none) {
    return (
      <Section title={title}>
        <Text style={styles.none}>{section.none}</Text>
      </Section>
    );
  }
  if (options.some(({ group }) => group)) {
    // Grouped options allow one choice: with [3] selected, a tap on 5 gives [5], and a second tap
    // on 5 gives [].
    const choose = ({ val }: { val: string | number }) => onChange((now) => (now.includes(val) ? [] : [val]));
    return <GroupedOptions title={title} options={options} value={value} onChoose={choose} />;
  }
  return (
    <FilterCheck
      title={title}
      subTit={several ? '（可多选）' : undefined}
      multiple={several}
      isMore={folded && options.length > 4}
      isExpand={isOpen}
      itemStyle={section.wide && (section.wide === 'half' ? styles.half : styles.wide)}
      list={options.map((option) => ({ ...option, isClick: value.includes(option.val) }))}
      listName="options"
      onChange={(name, changed) => {
        // Changes to the options arrive under the listName given above; any other name means that
        // the user folds or unfolds the section.
        if (name !== 'options') return setIsOpen(!isOpen);
        const chosen = (changed as { val: string | number; isClick: boolean }[]).filter(({ isClick }) => isClick);
        // In a firm section an empty result is not reported, so the last selected option stays
        // selected.
        if (chosen.length || !section.firm) onChange(() => chosen.map(({ val }) => val));
      }}
    />
  );
}

function DatesPart({ section, value, onChange }: PartProps<Extract<FilterSection, { ranges: unknown }>, DateRange>) {
  const { todayOnTop, evenMonths } = section;
  const options = section.ranges.map((name) => ({ name, val: name, todayOnTop, evenMonths }));
  return (
    <FilterTime
      title={section.title}
      list={options.map((option) => ({ ...option, isClick: isRange(option, value) }))}
      {...value}
      // The selected quick range is derived from the dates, so only the dates are stored.
      onChange={(name, date) => name !== 'timesArr' && onChange((range) => ({ ...range, [name]: date }))}
    />
  );
}

/** Renders a section of a filter from its description. */
export function SectionOf({ section, ...held }: PartProps<FilterSection, never>) {
  // The kinds are told apart by which key is present. A text section has none of the three keys,
  // so it is what remains at the end.
  if ('ranges' in section) return <DatesPart section={section} {...held} />;
  if ('options' in section) return <OptionsPart section={section} {...held} />;
  if ('unit' in section) {
    const { title, unit } = section;
    // The value is typed never so that held fits each part; here it has to be cast back to
    // amounts.
    const change = held.onChange as (change: (amounts: Amounts) => Held) => void;
    return (
      <FilterInputTwo
        title={title}
        unit={unit}
        {...(held.value as Amounts)}
        onChange={(name, amount) => change((amounts) => ({ ...amounts, [name]: amount }))}
      />
    );
  }
  const { title, placeholder } = section;
  return (
    <FilterInput
      title={title}
      placeholder={placeholder}
      value={held.value}
      onChange={(text) => held.onChange(() => text.trim())}
    />
  );
}

const styles = StyleSheet.create({
  wait: { height: 60, alignItems: 'center', justifyContent: 'center' },
  wide: { width: '98%' },
  half: { width: px2dp(330) },
  none: { marginHorizontal: '1%', fontSize: px2dp(28), lineHeight: px2dp(72), color: Colors.text3 },
});
