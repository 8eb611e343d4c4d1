import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';

import { useHandle, useLatest } from '@/app/host';

import { isSame } from '../data/isSame';
import { useNewDay } from '../data/useToday';
import { QVSearchBar, type QVSearchBarProps, type SearchBarHandle } from '../search/QVSearchBar';

import { FilterChips } from './FilterChips';
import { QVFilter } from './QVFilter';
import { SearchBtn } from './SearchBtn';
import { type LoadedOptions, SectionOf } from './SectionOf';
import {
  choicesOf,
  type FilterChoices,
  type FilterSection,
  type FilterSections,
  firstOf,
  type HeldChoices,
  isUnfinished,
  isUsed,
  movedTo,
  presetsOf,
  type SomeSections,
} from './sections';

export type SearchFilterBarProps<Sections extends SomeSections> = Pick<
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
  onChange: (text: string, choices: FilterChoices<Sections>, key?: 'submit' | 'reset') => unknown;
  title?: string;
  /**
   * Whether "重置" takes effect at once, without a tap on "确定". If so, it also closes the filter, unless the value is
   * 'staysOpen'.
   */
  resetApplies?: boolean | 'staysOpen';
  /** Whether the next "确定" after "重置" requests the list without the search text. */
  resetForgetsText?: boolean;
  /**
   * What happens to selections that were not confirmed with "确定":
   * - 'sent': they are sent with the next search text.
   * - 'wait': they stay in the filter until the next "确定".
   * - 'dropped': they are discarded when the filter closes.
   */
  marks?: 'sent' | 'wait' | 'dropped';
  /**
   * Which sections the number on the filter button counts: all with a selection ('marks'), only those that were used in
   * the latest request ('asked'), or none ('nothing').
   */
  counts?: 'marks' | 'asked' | 'nothing';
  /** Choices that the page can also change outside the filter. The filter then shows the new choices. */
  kept?: HeldChoices;
  /** Replaces the search field with a button for each section, labelled with the selection in that section. */
  hasChips?: boolean;
  /**
   * Renders the page's own fields instead of the search field. `ask` requests the list, for example after one of these
   * fields has changed.
   */
  renderBar?: (filterButton: ReactNode, ask: () => void) => ReactNode;
};

const pause = 400;
const presentIn = (sections: SomeSections = {}): FilterSections =>
  Object.fromEntries(Object.entries(sections).filter((entry): entry is [string, FilterSection] => Boolean(entry[1])));

/** The search field of a list, with a filter. */
export function SearchFilterBar<const Sections extends SomeSections>({
  ref,
  actionText = '筛选',
  sections: given,
  onChange,
  title,
  resetApplies = false,
  resetForgetsText = false,
  marks = 'sent',
  counts = 'marks',
  kept,
  hasChips,
  renderBar,
  ...field
}: SearchFilterBarProps<Sections>) {
  const sections = presentIn(given);
  const [own, setAsked] = useState(() => firstOf(sections));
  const asked = { ...own, ...kept };
  const [edited, setEdited] = useState(asked);
  const [isOpen, setIsOpen] = useState(false);
  const [loaded, setLoaded] = useState<Record<string, LoadedOptions>>({});
  // Part of the keys of the text fields. These fields store their own text, so they have to be remounted to replace it.
  const [resets, setResets] = useState(0);
  const bar = useRef<SearchBarHandle>(null);
  const text = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [followed, setFollowed] = useState(kept);
  if (kept && !isSame(kept, followed)) {
    const changed = Object.entries(kept).filter(([name, held]) => !isSame(held, followed?.[name]));
    setFollowed(kept);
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
  function ask(choices: HeldChoices, key?: 'submit' | 'reset') {
    clearTimeout(timer.current);
    setAsked(choices);
    return onChange(text.current, choicesOf(sections, choices) as FilterChoices<Sections>, key);
  }
  const latest = useLatest(() => void ask(marks === 'sent' ? edited : asked));

  // Quick ranges such as "近3天" get new dates. If one of them is in use, the list has to be requested again.
  useNewDay((today, before) => {
    const moved = movedTo(today, sections, asked, before);
    setEdited(movedTo(today, sections, edited, before));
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
  function edit(name: string, change: (value: never) => HeldChoices[string]) {
    setEdited((all) => ({ ...all, [name]: change(all[name] as never) }));
    const section = sections[name];
    if (!('atOnce' in section && section.atOnce)) return;
    setAsked((all) => ({ ...all, [name]: change(all[name] as never) }));
    askSoon();
  }

  function toggle() {
    if (!isOpen && marks === 'dropped') setEdited(asked);
    setIsOpen(!isOpen);
  }
  function reset() {
    const presets = presetsOf(sections);
    setEdited(presets);
    setResets(resets + 1);
    if (resetForgetsText) forgetText();
    if (!resetApplies) return;
    if (resetApplies !== 'staysOpen') setIsOpen(false);
    return ask(presets, 'reset');
  }
  function submit() {
    setIsOpen(false);
    return ask(edited, 'submit');
  }

  const names = Object.keys(sections);
  const countsAsked = (name: string) =>
    counts === 'asked' || marks === 'dropped' || (marks === 'wait' && 'placeholder' in sections[name]);
  const used = names.filter((name) => isUsed(sections[name], (countsAsked(name) ? asked : edited)[name]));
  const look = { actionText, isBtnIcon: true, filterNumber: counts === 'nothing' ? 0 : used.length };
  return (
    <>
      {hasChips ? (
        <FilterChips sections={sections} choices={asked} loaded={loaded} isOpen={isOpen} onPress={toggle} />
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
        disabled={names.some((name) => isUnfinished(sections[name], edited[name]))}
      >
        {names.map((name) => (
          <SectionOf
            key={'placeholder' in sections[name] ? `${name} ${resets}` : name}
            section={sections[name]}
            value={edited[name] as never}
            loaded={loaded[name]}
            onLoaded={(options) => setLoaded((all) => ({ ...all, [name]: options }))}
            onChange={(change) => edit(name, change)}
          />
        ))}
      </QVFilter>
    </>
  );
}
