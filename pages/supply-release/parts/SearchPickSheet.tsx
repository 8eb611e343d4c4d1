/*
 * Provides a search sheet for any kind of row that has an `id`. While the search text is empty and
 * there is a history, it lists the earlier selections; otherwise it hands the text to
 * `renderResults`. Both lists draw their rows with the same `renderSelectableRow`, so a tap in
 * either reports the row, closes the sheet and updates the stored history.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AsyncStorage } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVSearchBar, Touchable } from '@/common';
import { HistoryHeader } from '@/common/search/HistoryHeader';

type SearchPickSheetProps<Row> = {
  visible: boolean;
  onClose: () => void;
  title: string;
  placeholder: string;
  initialText?: string;
  /** Storage key of the rows that were selected before, newest last. */
  historyKey: string;
  renderRow: (row: Row) => ReactNode;
  onSelect: (row: Row) => unknown;
  onSearch?: (text: string) => unknown;
  /**
   * Renders the matches for the text. Each of them must be rendered with `renderSelectableRow`, which makes it
   * selectable.
   */
  renderResults: (text: string, renderSelectableRow: (row: Row) => ReactNode) => ReactNode;
};

type ContentProps<Row> = Omit<SearchPickSheetProps<Row>, 'visible' | 'title'>;

function Content<Row extends { id: string }>({ historyKey, renderRow, renderResults, ...props }: ContentProps<Row>) {
  // Read on mount only. A non-empty initial text shows the results at once instead of the history,
  // and `onSearch` isn't called for it, just for later input.
  const [text, setText] = useState(props.initialText ?? '');
  const [history, setHistory] = useState<Row[]>([]);
  // Nothing stored under the key yet counts as an empty history, which sends the user straight to
  // the results.
  useEffect(() => {
    void AsyncStorage.getItem<Row[]>(historyKey).then((rows) => setHistory(rows ?? []));
  }, [historyKey]);

  // Updates the screen and the storage together, so the two hold the same rows. Clearing the
  // history goes through here too, with an empty array.
  const saveHistory = (rows: Row[]) => {
    setHistory(rows);
    return AsyncStorage.setItem(historyKey, rows);
  };
  // The row is reported and the sheet closed before the write, so the user doesn't wait for
  // storage. Removing the same `id` first moves a repeated choice to the end instead of listing it
  // twice: choosing A from [A, B, C] stores [B, C, A].
  async function selectRow(row: Row) {
    props.onSelect(row);
    props.onClose();
    await saveHistory([...history.filter(({ id }) => id !== row.id), row]);
  }
  // Sets the key itself, so callers can pass it straight to `map`.
  const renderSelectableRow = (row: Row) => (
    <Touchable key={row.id} accessibilityRole="button" onPress={() => selectRow(row)} style={styles.row}>
      {renderRow(row)}
    </Touchable>
  );

  return (
    <>
      <QVSearchBar
        value={text}
        placeholder={props.placeholder}
        onChange={(input) => {
          // Input of spaces alone becomes an empty string, so it still counts as no search and
          // keeps the history on screen.
          setText(input.trim());
          props.onSearch?.(input.trim());
        }}
      />
      {!text && history.length ? (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
          <HistoryHeader onClear={() => saveHistory([])} style={styles.head} />
          {history.map(renderSelectableRow)}
        </ScrollView>
      ) : (
        <View style={styles.list}>{renderResults(text, renderSelectableRow)}</View>
      )}
    </>
  );
}

/** A sheet for selecting a row by name. Until the user types, it offers the rows that were selected before. */
export const SearchPickSheet = <Row extends { id: string }>({
  visible,
  title,
  ...contentProps
}: SearchPickSheetProps<Row>) => (
  <BottomSheet visible={visible} onClose={contentProps.onClose} title={title} height={px2dp(1100)}>
    <Content {...contentProps} />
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
