import { type ReactNode, useEffect, useRef, useState } from 'react';

import { QVSearchBar, type QVSearchBarProps } from '../search/QVSearchBar';

import { QVFilter } from './QVFilter';
import { SearchBtn } from './SearchBtn';
import { type LoadedOptions, SectionOf } from './SectionOf';
import {
  choicesOf,
  type FilterChoices,
  type FilterSections,
  firstOf,
  type HeldChoices,
  presetsOf,
  usedIn,
} from './sections';

export type SearchFilterBarProps<Sections extends FilterSections> = Pick<
  QVSearchBarProps,
  'placeholder' | 'maxLength' | 'keyboardType' | 'style'
> & {
  /** On the key that opens the filter. */
  actionText?: string;
  /** The sections of the filter under names of the screen's own; without any there is only the search. */
  sections?: Sections;
  /** The text, or what is chosen, has changed: ask for the list with both. `key` is the one that the filter was left by. */
  onChange: (text: string, choices: FilterChoices<Sections>, key?: 'submit' | 'reset') => unknown;
  title?: string;
  /** "重置" narrows the list anew at once and closes the filter, not only the next "确定". */
  resetApplies?: boolean;
  /** Marks that were not confirmed are still there when the filter is opened again. */
  keepsMarks?: boolean;
  /** Marks count before "确定" already: in the number on the key, and with the next text. They stay, too. */
  marksCount?: boolean;
  /** Choices that the screen can change elsewhere, too, and therefore keeps itself. */
  kept?: HeldChoices;
  /** Draws fields of the screen's own in place of the search; gets the key that opens the filter. */
  renderBar?: (filterKey: ReactNode) => ReactNode;
};

const pause = 400;

/** The search of a list with its filter. What is chosen counts after "确定"; closing the filter otherwise drops it. */
export function SearchFilterBar<const Sections extends FilterSections>({
  actionText = '筛选',
  sections = {} as Sections,
  onChange,
  title,
  resetApplies = false,
  keepsMarks = false,
  marksCount = false,
  kept,
  renderBar,
  ...field
}: SearchFilterBarProps<Sections>) {
  const [own, setApplied] = useState(() => firstOf(sections));
  const applied = { ...own, ...kept };
  const [edited, setEdited] = useState(applied);
  const counted = marksCount ? edited : applied;
  const [isOpen, setIsOpen] = useState(false);
  const [loaded, setLoaded] = useState<Record<string, LoadedOptions>>({});
  // Makes text fields anew, which keep their texts themselves.
  const [resets, setResets] = useState(0);
  const text = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function tell(choices: HeldChoices, key?: 'submit' | 'reset') {
    clearTimeout(timer.current);
    return onChange(text.current, choicesOf(sections, choices), key);
  }
  const newest = useRef(() => {});
  useEffect(() => {
    newest.current = () => tell(counted);
  });
  function tellSoon() {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => newest.current(), pause);
  }
  function type(typed: string) {
    text.current = typed.trim();
    tellSoon();
  }
  function edit(name: string, change: (value: never) => HeldChoices[string]) {
    setEdited((all) => ({ ...all, [name]: change(all[name] as never) }));
    const section = sections[name];
    if (!('atOnce' in section && section.atOnce)) return;
    setApplied((all) => ({ ...all, [name]: change(all[name] as never) }));
    tellSoon();
  }

  function toggle() {
    if (!isOpen && !keepsMarks && !marksCount) setEdited(applied);
    setIsOpen(!isOpen);
  }
  function apply(choices: HeldChoices, key: 'submit' | 'reset') {
    setApplied(choices);
    return tell(choices, key);
  }
  function reset() {
    const presets = presetsOf(sections);
    setEdited(presets);
    setResets(resets + 1);
    if (!resetApplies) return;
    setIsOpen(false);
    return apply(presets, 'reset');
  }
  function submit() {
    setIsOpen(false);
    return apply(edited, 'submit');
  }

  const names = Object.keys(sections);
  const used = usedIn(counted);
  return (
    <>
      {renderBar ? (
        renderBar(<SearchBtn isBtnIcon visible={isOpen} filterNumber={used} onSearch={toggle} />)
      ) : (
        <QVSearchBar
          {...field}
          onChange={type}
          showAction={names.length > 0}
          actionText={actionText}
          isBtnIcon
          btnStatus={isOpen}
          filterNumber={used}
          onSearch={names.length > 0 ? toggle : undefined}
        />
      )}
      <QVFilter visible={isOpen} changeVisible={toggle} title={title} reset={reset} submit={submit}>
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
