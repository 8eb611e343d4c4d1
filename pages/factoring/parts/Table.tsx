import { Children, cloneElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';

type Cell = string | number | null;
type TableColumnProps = {
  label: string;
  /**
   * The name of the field that this column shows. To render a cell, the table clones the column and sets `prop` to the
   * text of the cell.
   */
  prop: Cell;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};
type Column = ReactElement<TableColumnProps>;
type TableProps = { dataSource?: readonly object[] | null; children: Column | Column[] };

export const TableColumn = ({ prop, style, textStyle }: TableColumnProps) => (
  <View style={[styles.cell, style]}>
    <Text style={[styles.text, textStyle]}>{prop}</Text>
  </View>
);

/** A table with one row per record, every other row shaded. Its children define the columns. */
export function Table({ dataSource, children }: TableProps) {
  const columns = Children.toArray(children) as Column[];
  const renderRow = (getCell: (column: TableColumnProps) => Cell) =>
    columns.map((column) => cloneElement(column, { prop: getCell(column.props) }));
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.headerRow]}>{renderRow(({ label }) => label)}</View>
      {dataSource?.map((record, index) => (
        <View key={index} style={[styles.row, index % 2 > 0 && styles.shadedRow]}>
          {renderRow(({ prop }) => (record as Record<string, Cell>)[String(prop)])}
        </View>
      ))}
    </View>
  );
}

const lineColor = '#EDEDEF';
const styles = StyleSheet.create({
  table: { borderWidth: px2dp(1), borderColor: lineColor },
  row: { flexDirection: 'row', backgroundColor: '#FFFFFF' },
  headerRow: { backgroundColor: '#F6F9FE' },
  shadedRow: { backgroundColor: lineColor },
  cell: { flex: 1, minHeight: px2dp(68), justifyContent: 'center', padding: px2dp(8) },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), textAlign: 'center', color: '#6F6F70' },
});
