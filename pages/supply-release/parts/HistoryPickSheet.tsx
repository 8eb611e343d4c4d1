/*
 * Combines a search field with a stored history, so that a caller only supplies how a row looks
 * and which rows match. Typed text goes to local state and to `onSearch`, and the caller's
 * `results` draws the matches with the row function it is given. Rows from the history and from
 * the matches share one tap handler, which reports the row, closes the sheet and rewrites the list
 * stored under `historyKey`.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AsyncStorage } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVSearchBar, Touchable } from '@/common';
import { HistoryHeader } from '@/common/search/HistoryHeader';

import type { Named } from '../sourceForm';

type HistoryPickSheetProps<Row> = {
  visible: boolean;
  onClose: () => void;
  title: string;
  placeholder: string;
  /**
   * Read only when the content mounts. A later change of this prop doesn't replace what the user
   * has typed.
   */
  initialText?: string;
  /** Storage key of the rows that were selected before, newest last. */
  historyKey: string;
  renderRow: (row: Row) => ReactNode;
  onPick: (row: Row) => unknown;
  /**
   * Gets the trimmed text on each change, for callers that have to request their matches.
   */
  onSearch?: (text: string) => unknown;
  /** Renders the matches for the text. Each of them must be rendered with `row`, which makes it selectable. */
  results: (text: string, row: (row: Row) => ReactNode) => ReactNode;
};

type ContentProps<Row> = Omit<HistoryPickSheetProps<Row>, 'visible' | 'title'>;

function Content<Row extends Named>({ historyKey, renderRow, results, ...props }: ContentProps<Row>) {
  const [text, setText] = useState(props.initialText ?? '');
  const [history, setHistory] = useState<Row[]>([]);
  useEffect(() => {
    void AsyncStorage.getItem<Row[]>(historyKey).then((rows) => setHistory(rows ?? []));
  }, [historyKey]);

  // Updates the screen and the storage together, so both hold the same rows. Clearing the history
  // stores an empty list.
  const keep = (rows: Row[]) => {
    setHistory(rows);
    return AsyncStorage.setItem(historyKey, rows);
  };
  // The row moves to the end instead of being stored twice: with A, B, C in the history, picking A
  // stores B, C, A. The sheet closes without waiting for the storage.
  async function pick(row: Row) {
    props.onPick(row);
    props.onClose();
    await keep([...history.filter(({ id }) => id !== row.id), row]);
  }
  const rowOf = (row: Row) => (
    <Touchable key={row.id} accessibilityRole="button" onPress={() => pick(row)} style={styles.row}>
      {renderRow(row)}
    </Touchable>
  );

  return (
    <>
      <QVSearchBar
        value={text}
        placeholder={props.placeholder}
        onChange={(typed) => {
          setText(typed.trim());
          props.onSearch?.(typed.trim());
        }}
      />
      {!text && history.length ? (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
          <HistoryHeader onClear={() => keep([])} style={styles.head} />
          {history.map(rowOf)}
        </ScrollView>
      ) : (
        <View style={styles.list}>{results(text, rowOf)}</View>
      )}
    </>
  );
}

/** A sheet for selecting a row by name. Until the user types, it offers the rows that were selected before. */
export const HistoryPickSheet = <Row extends Named>({ visible, title, ...content }: HistoryPickSheetProps<Row>) => (
  <BottomSheet visible={visible} onClose={content.onClose} title={title} height={px2dp(1100)}>
    <Content {...content} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  head: { paddingHorizontal: px2dp(32) },
  row: {
    minHeight: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
});
