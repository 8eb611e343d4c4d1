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
  /** Empties the search and tells nobody; the marks stay. */
  ref?: Ref<SearchBarHandle>;
  /** On the key that opens the filter. */
  actionText?: string;
  /**
   * The sections of the filter under names of the screen's own. Those that this user does not need are `undefined` from
   * the beginning; without any there is only the search.
   */
  sections?: Sections;
  /** The text, or what is chosen, has changed: ask for the list with both. `key` is the one that the filter was left by. */
  onChange: (text: string, choices: FilterChoices<Sections>, key?: 'submit' | 'reset') => unknown;
  title?: string;
  /** "重置" narrows the list anew at once, not only the next "确定", and closes the filter unless it 'staysOpen'. */
  resetApplies?: boolean | 'staysOpen';
  /** After "重置" the next "确定" searches without a text, too. */
  resetForgetsText?: boolean;
  /**
   * What becomes of marks that were not confirmed with "确定". They are 'sent' with the next text, or 'wait' in the
   * filter, where typed names count on the key only once they are confirmed, or are 'dropped' when the filter closes.
   */
  marks?: 'sent' | 'wait' | 'dropped';
  /** What the number on the key counts: all marks, those that the list was asked for with, or nothing. */
  counts?: 'marks' | 'asked' | 'nothing';
  /** Choices that the screen can change elsewhere, too; the filter follows them. */
  kept?: HeldChoices;
  /** In place of the search stands a key for each section, which reads what is chosen there. */
  hasChips?: boolean;
  /** Draws the screen's own fields in place of the search; gets the filter's key, and what asks as a text would. */
  renderBar?: (filterButton: ReactNode, ask: () => void) => ReactNode;
};

const pause = 400;
const presentIn = (sections: SomeSections = {}): FilterSections =>
  Object.fromEntries(Object.entries(sections).filter((entry): entry is [string, FilterSection] => Boolean(entry[1])));

/**
 * The search of a list with its filter. Marks stay when the filter closes, and count with the next "确定" or text. When a day
 * ends, a quick range that the list was asked for goes along, and the screen is told.
 */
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
  // Makes text fields anew, which keep their texts themselves.
  const [resets, setResets] = useState(0);
  const bar = useRef<SearchBarHandle>(null);
  const text = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [followed, setFollowed] = useState(kept);
  if (kept && !isSame(kept, followed)) {
    const changed = Object.entries(kept).filter(([name, held]) => !isSame(held, followed?.[name]));
    setFollowed(kept);
    // What this filter was left with itself is there already.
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
