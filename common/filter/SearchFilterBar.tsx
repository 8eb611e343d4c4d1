import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';

import { useHandle, useLatest } from '@/app/host';

import { isSame } from '../data/isSame';
import { useOnNewDay } from '../data/useToday';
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
   * Called when the text or the selection has changed. The page then requests the list with both. `tappedButton` is the
   * button that was tapped in the filter.
   */
  onChange: (text: string, selection: FilterSelection<Sections>, tappedButton?: 'submit' | 'reset') => unknown;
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
  /** Selected values that the page can also change outside the filter. The filter then shows the new values. */
  controlledValues?: SectionValues;
  /** Replaces the search field with a button for each section, labelled with the selection in that section. */
  showsOnlyChips?: boolean;
  /**
   * Renders the page's own fields instead of the search field. `requestList` requests the list, for example after one
   * of these fields has changed.
   */
  renderBar?: (filterButton: ReactNode, requestList: () => void) => ReactNode;
};

const typingDelayMs = 400;
const omitUndefinedSections = (sections: OptionalSections = {}): FilterSections =>
  Object.fromEntries(Object.entries(sections).filter((entry): entry is [string, FilterSection] => Boolean(entry[1])));

/** The search field of a list, with a filter. */
export function SearchFilterBar<const Sections extends OptionalSections>({
  ref,
  actionText = '筛选',
  sections: optionalSections,
  onChange,
  title,
  submitOnReset = false,
  ignoreTextAfterReset = false,
  unconfirmedSelection = 'send',
  countedSections = 'selected',
  controlledValues,
  showsOnlyChips,
  renderBar,
  ...searchBarProps
}: SearchFilterBarProps<Sections>) {
  const sections = omitUndefinedSections(optionalSections);
  const [ownAppliedValues, setOwnAppliedValues] = useState(() => getInitialValues(sections));
  const appliedValues = { ...ownAppliedValues, ...controlledValues };
  const [editedValues, setEditedValues] = useState(appliedValues);
  const [isOpen, setIsOpen] = useState(false);
  const [loadedOptions, setLoadedOptions] = useState<Record<string, LoadedOptions>>({});
  // Part of the keys of the text fields. These fields store their own text, so they have to be remounted to replace it.
  const [remountCount, setRemountCount] = useState(0);
  const searchBarRef = useRef<SearchBarHandle>(null);
  const textRef = useRef('');
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timerRef.current), []);

  const [previousControlledValues, setPreviousControlledValues] = useState(controlledValues);
  if (controlledValues && !isSame(controlledValues, previousControlledValues)) {
    const changedEntries = Object.entries(controlledValues).filter(
      ([name, value]) => !isSame(value, previousControlledValues?.[name]),
    );
    setPreviousControlledValues(controlledValues);
    // A selection that was made in this filter itself is already in `editedValues`, so the fields don't have to be
    // remounted for it.
    if (changedEntries.some(([name, value]) => !isSame(value, editedValues[name]))) {
      setEditedValues({ ...editedValues, ...Object.fromEntries(changedEntries) });
      setRemountCount(remountCount + 1);
    }
  }

  function forgetText() {
    clearTimeout(timerRef.current);
    textRef.current = '';
  }
  useHandle(ref, {
    clear() {
      forgetText();
      searchBarRef.current?.clear();
    },
  });
  function requestList(values: SectionValues, tappedButton?: 'submit' | 'reset') {
    clearTimeout(timerRef.current);
    setOwnAppliedValues(values);
    return onChange(textRef.current, toFilterSelection(sections, values) as FilterSelection<Sections>, tappedButton);
  }
  const requestListRef = useLatest(
    () => void requestList(unconfirmedSelection === 'send' ? editedValues : appliedValues),
  );

  // Quick ranges such as "近3天" get new dates. If one of them is in use, the list has to be requested again.
  useOnNewDay((today, previousDay) => {
    const updatedValues = updateQuickRanges(today, sections, appliedValues, previousDay);
    setEditedValues(updateQuickRanges(today, sections, editedValues, previousDay));
    if (!isSame(updatedValues, appliedValues)) void requestList(updatedValues);
  });

  function requestListSoon() {
    clearTimeout(timerRef.current);
    timerRef.current = setTimeout(() => requestListRef.current(), typingDelayMs);
  }
  function handleTextChange(newText: string) {
    textRef.current = newText.trim();
    requestListSoon();
  }
  function editSection(name: string, update: (value: never) => SectionValues[string]) {
    setEditedValues((previous) => ({ ...previous, [name]: update(previous[name] as never) }));
    const section = sections[name];
    if (!('appliesWhileTyping' in section && section.appliesWhileTyping)) return;
    setOwnAppliedValues((previous) => ({ ...previous, [name]: update(previous[name] as never) }));
    requestListSoon();
  }

  function toggle() {
    if (!isOpen && unconfirmedSelection === 'discard') setEditedValues(appliedValues);
    setIsOpen(!isOpen);
  }
  function reset() {
    const presetValues = getPresetValues(sections);
    setEditedValues(presetValues);
    setRemountCount(remountCount + 1);
    if (ignoreTextAfterReset) forgetText();
    if (!submitOnReset) return;
    if (submitOnReset !== 'staysOpen') setIsOpen(false);
    return requestList(presetValues, 'reset');
  }
  function submit() {
    setIsOpen(false);
    return requestList(editedValues, 'submit');
  }

  const sectionNames = Object.keys(sections);
  const countsAppliedValue = (name: string) =>
    countedSections === 'requested' ||
    unconfirmedSelection === 'discard' ||
    (unconfirmedSelection === 'keep' && 'placeholder' in sections[name]);
  const activeSectionNames = sectionNames.filter((name) =>
    isSectionActive(sections[name], (countsAppliedValue(name) ? appliedValues : editedValues)[name]),
  );
  const buttonProps = {
    actionText,
    isBtnIcon: true,
    filterNumber: countedSections === 'none' ? 0 : activeSectionNames.length,
  };
  return (
    <>
      {showsOnlyChips ? (
        <FilterChips
          sections={sections}
          values={appliedValues}
          loadedOptions={loadedOptions}
          isOpen={isOpen}
          onPress={toggle}
        />
      ) : renderBar ? (
        renderBar(<SearchBtn {...buttonProps} visible={isOpen} onSearch={toggle} />, () => requestListRef.current())
      ) : (
        <QVSearchBar
          {...searchBarProps}
          {...buttonProps}
          ref={searchBarRef}
          onChange={handleTextChange}
          showAction={sectionNames.length > 0}
          btnStatus={isOpen}
          onSearch={sectionNames.length > 0 ? toggle : undefined}
        />
      )}
      <QVFilter
        visible={isOpen}
        changeVisible={toggle}
        title={title}
        reset={reset}
        submit={submit}
        disabled={sectionNames.some((name) => isSectionIncomplete(sections[name], editedValues[name]))}
      >
        {sectionNames.map((name) => (
          <FilterSectionView
            key={'placeholder' in sections[name] ? `${name} ${remountCount}` : name}
            section={sections[name]}
            value={editedValues[name] as never}
            loadedOptions={loadedOptions[name]}
            onOptionsLoaded={(options) => setLoadedOptions((previous) => ({ ...previous, [name]: options }))}
            onChange={(update) => editSection(name, update)}
          />
        ))}
      </QVFilter>
    </>
  );
}
