import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, QVListView, SearchFilterBar, Text, Touchable } from '@/common';
import { SheetHeader } from '@/common/layers/SheetHeader';
import { HighlightedText } from '@/common/text/HighlightedText';
import { Picture } from '@/images';

type SearchSheetProps<Row, Params> = {
  visible: boolean;
  onClose: () => void;
  title: string;
  placeholder: string;
  list: ListSource<Row, Params>;
  toParams: (search: string) => Params;
  keyProps: keyof Row & string;
  /**
   * `textOf` returns the main text of a row, in which matches of the search are highlighted. `noteOf` returns the text
   * that follows the main text.
   */
  textOf: (row: Row) => string;
  noteOf?: (row: Row) => string;
  /** Called without a row if none was selected. */
  onConfirm: (row?: Row) => unknown;
};

function SheetContent<Row, Params extends object>({
  title,
  placeholder,
  toParams,
  textOf,
  noteOf,
  ...props
}: SearchSheetProps<Row, Params>) {
  const { keyProps, onClose, onConfirm } = props;
  const [search, setSearch] = useState('');
  const [selectedRow, setSelectedRow] = useState<Row>();
  // A new search clears the selection. Otherwise the user could confirm a row that is no longer shown.
  const handleSearch = (text: string) => {
    setSearch(text);
    setSelectedRow(undefined);
  };
  return (
    <>
      <SheetHeader title={title} onClose={onClose} confirmButton={{ onClick: () => onConfirm(selectedRow) }} />
      <SearchFilterBar placeholder={placeholder} onChange={handleSearch} />
      <View style={styles.list}>
        <QVListView
          {...props.list}
          params={toParams(search)}
          keyProps={keyProps}
          extraData={selectedRow}
          renderRow={(row) => {
            const isSelected = row[keyProps] === selectedRow?.[keyProps];
            return (
              <Touchable
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => setSelectedRow(row)}
                style={styles.row}
              >
                <Picture name={isSelected ? 'radioSelectedBlue' : 'radioEmpty'} size={px2dp(36)} />
                <Text style={styles.text}>
                  <HighlightedText text={textOf(row)} search={search} />
                  {noteOf ? <Text style={styles.note}>{noteOf(row)}</Text> : null}
                </Text>
              </Touchable>
            );
          }}
          emptyText="暂未搜索到相关信息"
        />
      </View>
    </>
  );
}

/** A sheet where the user searches a list, selects one row and confirms it. */
export const SearchSheet = <Row, Params extends object>(props: SearchSheetProps<Row, Params>) => (
  <BottomSheet visible={props.visible} onClose={props.onClose}>
    <SheetContent {...props} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  list: { height: px2dp(600) },
  row: {
    minHeight: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  text: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  note: { color: Colors.text3 },
});
