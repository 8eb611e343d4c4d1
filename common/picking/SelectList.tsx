import { isValidElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { PictureName } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { useDebouncedValue } from '../data/useDebouncedValue';
import { QVListView, type QVListViewProps } from '../lists/QVListView';
import { QVEmpty } from '../messages/QVEmpty';
import { QVSearchBar } from '../search/QVSearchBar';

type ServerListProps<Row, Params> = Pick<
  QVListViewProps<Row, Params>,
  'url' | 'methods' | 'dataPropsName' | 'rowType' | 'accepts' | 'pageSize' | 'isPagination'
> & {
  /** Returns the request parameters for the text in the search field. */
  paramsOf: (searchText: string) => Params;
  rows?: undefined;
};
type LocalListProps<Row> = {
  /** All rows to choose from. The search filters them by `textOf`. */
  rows: readonly Row[];
  textOf: (row: Row) => string;
};

export type SelectListProps<Row, Params> = (ServerListProps<Row, Params> | LocalListProps<Row>) & {
  /** The placeholder of the search field. Without it, there is no search field. */
  placeholder?: string;
  /**
   * Renders a row. Also receives the search text. If it returns a plain string, the string is shown in the default text
   * style.
   */
  renderRow: (row: Row, index: number, searchText: string) => ReactNode;
  keyProps?: string;
  onSelect: (row: Row) => unknown;
  emptyText?: string;
  emptyImg?: PictureName;
  /** Shown until the user searches for something. Nothing is requested before that. */
  idleText?: string;
  /** Milliseconds to wait after the last keystroke before the list is requested. */
  searchDelayMs?: number;
};

type SelectRowProps = { onPress: () => unknown; children: ReactNode };

function SelectRow({ onPress, children }: SelectRowProps) {
  return (
    <Touchable accessibilityRole="button" dismissesKeyboard onPress={onPress} style={styles.row}>
      {isValidElement(children) ? children : <Text style={styles.text}>{children}</Text>}
    </Touchable>
  );
}

/** A search field with the matching rows below it. A tap selects a row. */
export function SelectList<Row, Params extends object>({
  placeholder,
  onSelect,
  searchDelayMs,
  ...props
}: SelectListProps<Row, Params>) {
  const [inputText, setInputText] = useState('');
  const searchText = useDebouncedValue(inputText, searchDelayMs).trim();

  const matchingRows = props.rows?.filter((row) =>
    props.textOf(row).toLowerCase().includes(inputText.trim().toLowerCase()),
  );
  const serverProps = props as ServerListProps<Row, Params>;
  const source = matchingRows
    ? { dataSource: matchingRows }
    : { ...serverProps, params: serverProps.paramsOf(searchText) };

  return (
    <View style={styles.list}>
      {placeholder ? <QVSearchBar placeholder={placeholder} onChange={setInputText} /> : null}
      {props.idleText && !searchText ? (
        <QVEmpty emptyImg="empty07" desc={props.idleText} boxStyle={styles.idleMessage} />
      ) : (
        <QVListView<Row, Params>
          {...source}
          keyProps={props.keyProps}
          renderRow={(row, index) => (
            <SelectRow onPress={() => onSelect(row)}>{props.renderRow(row, index, searchText)}</SelectRow>
          )}
          emptyText={props.emptyText ?? '暂未搜索到相关信息'}
          emptyImg={props.emptyImg}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  row: {
    minHeight: Math.max(44, px2dp(100)),
    justifyContent: 'center',
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    backgroundColor: Colors.fill1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  text: { fontSize: px2dp(28) },
  idleMessage: { marginTop: px2dp(180) },
});
