/*
 * Lets the user pick one person from a list that the caller loads. Typed text is debounced,
 * trimmed and handed to loadPeople, whose rows appear below the current selection. Tapping a row
 * replaces the selection and resets the search, and tapping the chip clears the selection. Nothing
 * leaves the page until the submit button passes the selected person to onSubmit.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  BottomSubmitBar,
  LoadFailed,
  Loading,
  QVEmpty,
  QVHeader,
  QVSearchBar,
  RecordHeading,
  Text,
  Touchable,
  useDebouncedValue,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

/**
 * The userId decides whether two people are the same and whether the chip is shown. The uniqueKey
 * serves only as the preferred list key.
 */
export type Person = { userId?: string; userName?: string; mobile?: string; uniqueKey?: string };

/**
 * The check flag is not part of the loaded data; the page derives it from the selection for each
 * row it renders.
 */
type OilCardCheckItemProps = { item: Person & { check?: boolean }; checkFn: () => unknown };

/** One person in a list, with a check mark if selected. */
export const OilCardCheckItem = ({ item, checkFn }: OilCardCheckItemProps) => (
  <Touchable accessibilityRole="radio" aria-checked={Boolean(item.check)} onPress={checkFn} style={styles.row}>
    <Text style={styles.name}>{item.userName}</Text>
    <Text numberOfLines={1} style={styles.mobile}>{`(${item.mobile ?? ''})`}</Text>
    {item.check ? <Picture name="iconSuccessBlueCircle" size={px2dp(36)} /> : null}
  </Touchable>
);

type SelectPersonPageProps<PersonItem> = {
  title: string;
  placeholder: string;
  /** The person who is selected when the page opens. */
  initialPerson?: Person;
  /** The label in front of the selected person's name, such as "管理员：". */
  selectionLabel?: string;
  /** Shown while nobody is selected. */
  noSelectionText: string;
  /** What the person is selected for, shown above the note. */
  subject?: string;
  note?: string;
  /**
   * Used only when no search is active, because an empty search result has its own fixed text.
   */
  emptyText?: string;
  /** Whether to hide the submit button while the search field contains text. */
  hidesSubmitWhileSearching?: boolean;
  /**
   * Receives trimmed text, or an empty string when nothing is being searched for, which is also
   * the case on opening.
   */
  loadPeople: (searchText: string) => Promise<ServerReply<PersonItem[]>>;
  /**
   * Receives undefined after the user has removed the selection. If the user changes nothing, it
   * receives initialPerson as it was passed in.
   */
  onSubmit: (person?: PersonItem) => unknown;
};

/**
 * Two people without a userId are not the same. Without the first check, undefined would equal
 * undefined, and such rows would all be ticked together.
 */
const isSamePerson = (a?: Person, b?: Person) => Boolean(a?.userId) && a?.userId === b?.userId;

/** Lets the user select one of many people. A tap on a search result selects that person and ends the search. */
export function SelectPersonPage<PersonItem extends Person>({
  title,
  loadPeople,
  onSubmit,
  ...props
}: SelectPersonPageProps<PersonItem>) {
  // The initial person is read on the first render only. The cast is needed because it has just
  // the fields of Person, so onSubmit can't rely on further fields of PersonItem until a row has
  // been tapped.
  const [selectedPerson, setSelectedPerson] = useState(props.initialPerson as PersonItem | undefined);
  const [typedText, setTypedText] = useState('');
  // Used as the key of the search bar. The bar isn't given its text as a prop, so a new key
  // remounts it with an empty field.
  const [searchBarKey, setSearchBarKey] = useState(0);
  const debouncedText = useDebouncedValue(typedText).trim();
  // Emptying the field must end the search at once. After typing "li" and tapping a row, typedText
  // is '' while debouncedText is still "li" until the delay has passed; the && yields ''
  // immediately.
  const searchText = typedText && debouncedText;
  const { data: people, loading, failed, failureReason, reload } = useServerData(loadPeople, searchText);

  function selectPerson(person: PersonItem) {
    setSelectedPerson(person);
    setTypedText('');
    setSearchBarKey(searchBarKey + 1);
  }
  // Loading, failure and "no results" are drawn by the list's empty component, so they appear only
  // while there are no rows. The submit button depends on typedText rather than searchText, so
  // with hidesSubmitWhileSearching it disappears on the first keystroke, before the debounce.
  // extraData makes the list redraw its ticks when the selection changes.
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <QVSearchBar key={searchBarKey} placeholder={props.placeholder} onChange={setTypedText} />
      <View style={styles.selection}>
        <Text style={styles.text}>{props.selectionLabel ?? '已选择：'}</Text>
        {selectedPerson?.userId ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={`取消选择 ${selectedPerson.userName ?? ''}`}
            onPress={() => setSelectedPerson(undefined)}
            style={styles.chip}
          >
            <Text numberOfLines={1} ellipsizeMode="head" style={styles.chipText}>
              {`${selectedPerson.userName ?? ''}（${selectedPerson.mobile ?? ''}）`}
            </Text>
            <Picture name="iconCloseBlue" />
          </Touchable>
        ) : (
          <Text style={styles.placeholder}>{props.noSelectionText}</Text>
        )}
      </View>
      <RecordHeading title={props.subject} style={styles.subject} />
      {props.note ? <Text style={styles.note}>{props.note}</Text> : null}
      {searchText && people?.length ? <Text style={styles.note}>{`共搜索到${people.length}个结果`}</Text> : null}
      <FlatList
        data={people ?? []}
        extraData={selectedPerson}
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
        getItemLayout={(_, index) => ({ length: px2dp(100), offset: px2dp(100) * index, index })}
        keyExtractor={({ uniqueKey, userId }, index) => uniqueKey ?? userId ?? String(index)}
        renderItem={({ item }) => (
          <OilCardCheckItem
            item={{ ...item, check: isSamePerson(item, selectedPerson) }}
            checkFn={() => selectPerson(item)}
          />
        )}
        ListEmptyComponent={
          loading ? (
            <Loading />
          ) : failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <QVEmpty emptyImg="empty01" desc={searchText ? '未搜索到相关结果' : (props.emptyText ?? '暂无记录')} />
          )
        }
        style={styles.list}
      />
      {props.hidesSubmitWhileSearching && typedText ? null : (
        <BottomSubmitBar title="提交" onSubmit={() => onSubmit(selectedPerson)} />
      )}
    </View>
  );
}

/**
 * The height of a row must equal the length in getItemLayout, px2dp(100), because the list
 * computes positions from it without measuring: the row with index 3 is expected at 3 *
 * px2dp(100). Change both together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  list: { flex: 1 },
  row: {
    height: px2dp(100),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    marginLeft: px2dp(32),
    paddingRight: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { fontSize: px2dp(30), color: Colors.text6 },
  mobile: { flex: 1, fontSize: px2dp(28), color: Colors.text3 },
  selection: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  text: { fontSize: px2dp(28), color: Colors.text5 },
  placeholder: { fontSize: px2dp(28), color: Colors.text3 },
  chip: {
    flexShrink: 1,
    height: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  chipText: { flexShrink: 1, fontSize: px2dp(28), color: Colors.primary4 },
  subject: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(4) },
  note: {
    paddingHorizontal: px2dp(32),
    paddingBottom: px2dp(16),
    fontSize: px2dp(24),
    lineHeight: px2dp(34),
    color: Colors.text3,
  },
});
