import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';

import { useHandle, useLatest } from '@/app/host';

import { isSame } from '../data/isSame';
import { useNewDay } from '../data/useToday';
import { QVSearchBar, type QVSearchBarProps, type SearchBarHandle } from '../search/QVSearchBar';

import { FilterChips } from './FilterChips';
import { FilterSectionView, type LoadedOptions } from './FilterSectionView';
import { QVFilter } from './QVFilter';
import { SearchBtn } from './SearchBtn';
import {
  type FilterSection,
  type FilterSections,
  type FilterSelection,
  getInitialValues,
  getPresetValues,
  isSectionActive,
  isSectionIncomplete,
  type OptionalSections,
  type SectionValues,
  toFilterSelection,
  updateQuickRanges,
} from './sections';

export type SearchFilterBarProps<Sections extends OptionalSections> = Pick<
  QVSearchBarProps,
  'placeholder' | 'maxLength' | 'keyboardType' | 'style'
> & {
  /** `clear` empties the search field without calling `onChange`. The filter options stay selected. */
  ref?: Ref<SearchBarHandle>;
  /** The label of the button that opens the filter. */
  actionText?: string;
  /**
   * The sections of the filter, under names that the page chooses. Sections that this user does not need are
   * `undefined` from the start. Without any sections, only the search field is shown.
   */
  sections?: Sections;
  /**
   * Called when the text or the choices have changed. The page then requests the list with both. `key` is the button
   * that was tapped in the filter.
   */
  onChange: (text: string, choices: FilterSelection<Sections>, key?: 'submit' | 'reset') => unknown;
  title?: string;
  /**
   * Whether "重置" takes effect at once, without a tap on "确定". If so, it also closes the filter, unless the value is
   * 'staysOpen'.
   */
  submitOnReset?: boolean | 'staysOpen';
  /** Whether the next "确定" after "重置" requests the list without the search text. */
  ignoreTextAfterReset?: boolean;
  /**
   * What happens to selections that were not confirmed with "确定":
   * - 'send': they are sent with the next search text.
   * - 'keep': they stay in the filter until the next "确定".
   * - 'discard': they are discarded when the filter closes.
   */
  unconfirmedSelection?: 'send' | 'keep' | 'discard';
  /**
   * Which sections the number on the filter button counts: all with a selection ('selected'), only those that were used
   * in the latest request ('requested'), or none ('none').
   */
  countedSections?: 'selected' | 'requested' | 'none';
  /** Choices that the page can also change outside the filter. The filter then shows the new choices. */
  controlledValues?: SectionValues;
  /** Replaces the search field with a button for each section, labelled with the selection in that section. */
  hasChips?: boolean;
  /**
   * Renders the page's own fields instead of the search field. `ask` requests the list, for example after one of these
   * fields has changed.
   */
  renderBar?: (filterButton: ReactNode, ask: () => void) => ReactNode;
};

const pause = 400;
const presentIn = (sections: OptionalSections = {}): FilterSections =>
  Object.fromEntries(Object.entries(sections).filter((entry): entry is [string, FilterSection] => Boolean(entry[1])));

/** The search field of a list, with a filter. */
export function SearchFilterBar<const Sections extends OptionalSections>({
  ref,
  actionText = '筛选',
  sections: given,
  onChange,
  title,
  submitOnReset = false,
  ignoreTextAfterReset = false,
  unconfirmedSelection = 'send',
  countedSections = 'selected',
  controlledValues,
  hasChips,
  renderBar,
  ...field
}: SearchFilterBarProps<Sections>) {
  const sections = presentIn(given);
  const [own, setAsked] = useState(() => getInitialValues(sections));
  const asked = { ...own, ...controlledValues };
  const [edited, setEdited] = useState(asked);
  const [isOpen, setIsOpen] = useState(false);
  const [loaded, setLoaded] = useState<Record<string, LoadedOptions>>({});
  // Part of the keys of the text fields. These fields store their own text, so they have to be remounted to replace it.
  const [resets, setResets] = useState(0);
  const bar = useRef<SearchBarHandle>(null);
  const text = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [followed, setFollowed] = useState(controlledValues);
  if (controlledValues && !isSame(controlledValues, followed)) {
    const changed = Object.entries(controlledValues).filter(([name, held]) => !isSame(held, followed?.[name]));
    setFollowed(controlledValues);
    // A choice that was made in this filter itself is already in `edited`, so the fields don't have to be remounted for
    // it.
    if (changed.some(([name, held]) => !isSame(held, edited[name]))) {
      setEdited({ ...edited, ...Object.fromEntries(changed) });
      setResets(resets + 1);
    }
  }

  function forgetText() {
    clearTimeout(timer.current);
    text.current = '';
  }
  useHandle(ref, {
    clear() {
      forgetText();
      bar.current?.clear();
    },
  });
  function ask(choices: SectionValues, key?: 'submit' | 'reset') {
    clearTimeout(timer.current);
    setAsked(choices);
    return onChange(text.current, toFilterSelection(sections, choices) as FilterSelection<Sections>, key);
  }
  const latest = useLatest(() => void ask(unconfirmedSelection === 'send' ? edited : asked));

  // Quick ranges such as "近3天" get new dates. If one of them is in use, the list has to be requested again.
  useNewDay((today, before) => {
    const moved = updateQuickRanges(today, sections, asked, before);
    setEdited(updateQuickRanges(today, sections, edited, before));
    if (!isSame(moved, asked)) void ask(moved);
  });

  function askSoon() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current(), pause);
  }
  function type(typed: string) {
    text.current = typed.trim();
    askSoon();
  }
  function edit(name: string, change: (value: never) => SectionValues[string]) {
    setEdited((previous) => ({ ...previous, [name]: change(previous[name] as never) }));
    const section = sections[name];
    if (!('appliesWhileTyping' in section && section.appliesWhileTyping)) return;
    setAsked((previous) => ({ ...previous, [name]: change(previous[name] as never) }));
    askSoon();
  }

  function toggle() {
    if (!isOpen && unconfirmedSelection === 'discard') setEdited(asked);
    setIsOpen(!isOpen);
  }
  function reset() {
    const presets = getPresetValues(sections);
    setEdited(presets);
    setResets(resets + 1);
    if (ignoreTextAfterReset) forgetText();
    if (!submitOnReset) return;
    if (submitOnReset !== 'staysOpen') setIsOpen(false);
    return ask(presets, 'reset');
  }
  function submit() {
    setIsOpen(false);
    return ask(edited, 'submit');
  }

  const names = Object.keys(sections);
  const countsAsked = (name: string) =>
    countedSections === 'requested' ||
    unconfirmedSelection === 'discard' ||
    (unconfirmedSelection === 'keep' && 'placeholder' in sections[name]);
  const used = names.filter((name) => isSectionActive(sections[name], (countsAsked(name) ? asked : edited)[name]));
  const look = { actionText, isBtnIcon: true, filterNumber: countedSections === 'none' ? 0 : used.length };
  return (
    <>
      {hasChips ? (
        <FilterChips sections={sections} values={asked} loadedOptions={loaded} isOpen={isOpen} onPress={toggle} />
      ) : renderBar ? (
        renderBar(<SearchBtn {...look} visible={isOpen} onSearch={toggle} />, () => latest.current())
      ) : (
        <QVSearchBar
          {...field}
          {...look}
          ref={bar}
          onChange={type}
          showAction={names.length > 0}
          btnStatus={isOpen}
          onSearch={names.length > 0 ? toggle : undefined}
        />
      )}
      <QVFilter
        visible={isOpen}
        changeVisible={toggle}
        title={title}
        reset={reset}
        submit={submit}
        disabled={names.some((name) => isSectionIncomplete(sections[name], edited[name]))}
      >
        {names.map((name) => (
          <FilterSectionView
            key={'placeholder' in sections[name] ? `${name} ${resets}` : name}
            section={sections[name]}
            value={edited[name] as never}
            loadedOptions={loaded[name]}
            onOptionsLoaded={(options) => setLoaded((previous) => ({ ...previous, [name]: options }))}
            onChange={(change) => edit(name, change)}
          />
        ))}
      </QVFilter>
    </>
  );
}
