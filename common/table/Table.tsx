import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { fill2, px2dp, text4, text5 } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { ListButtonFooter } from '../lists/footers';
import { Loading } from '../loading/Loading';

const medals = ['iconOne', 'iconTwo', 'iconThree'] as const;
const defaultColumnWidth = px2dp(200);
/** How many rows are rendered until the user asks for more: thousands of rows would block a cheap phone for seconds. */
const initialRowCount = 100;

export type TableProps<Row> = {
  headData: readonly { name: string; width?: number }[];
  list?: readonly Row[] | null;
  /** Returns the cells of a row as `TableColumn` elements. */
  children: (row: Row, index: number) => ReactNode;
  isLoading?: boolean;
  /** Requests the rows again if they have failed to load. */
  onRetry?: () => unknown;
};

const noRecordsMessage = <Text style={{ fontSize: px2dp(28), color: text4 }}>暂无记录</Text>;

/** A ranking table. The ranks stay on the left, and the columns scroll horizontally. */
export function Table<Row>({ headData, list, children, isLoading, onRetry }: TableProps<Row>) {
  const [visibleWidth, setVisibleWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const [isAtEnd, setIsAtEnd] = useState(false);
  const [rowLimit, setRowLimit] = useState(initialRowCount);
  // An empty list means that another ranking is loading. The table then shows only its first rows again.
  if (!list?.length && rowLimit !== initialRowCount) setRowLimit(initialRowCount);
  const rows = list?.slice(0, rowLimit);
  return (
    <View style={styles.box}>
      <View style={styles.table}>
        <View style={styles.ranks}>
          <View style={[styles.row, styles.headerRow]} />
          {rows?.map((_, index) => (
            <View key={index} style={[styles.row, styles.rank]}>
              {medals[index] ? (
                <Picture name={medals[index]} size={px2dp(44)} accessibilityLabel={`第${index + 1}名`} />
              ) : (
                <Text style={styles.text}>{index + 1}</Text>
              )}
            </View>
          ))}
        </View>
        <ScrollView
          horizontal
          onLayout={({ nativeEvent }) => setVisibleWidth(nativeEvent.layout.width)}
          onContentSizeChange={setContentWidth}
          onScroll={({ nativeEvent }) => setIsAtEnd(nativeEvent.contentOffset.x + visibleWidth >= contentWidth - 1)}
          scrollEventThrottle={100}
          contentContainerStyle={styles.scrollContent}
        >
          <View style={styles.grid}>
            <View style={[styles.row, styles.headerRow]}>
              {headData.map(({ name, width = defaultColumnWidth }) => (
                <Text key={name} numberOfLines={1} style={[styles.text, styles.cell, { width }]}>
                  {name}
                </Text>
              ))}
            </View>
            {rows?.map((row, index) => (
              <View key={index} style={styles.row}>
                {children(row, index)}
              </View>
            ))}
          </View>
        </ScrollView>
        {contentWidth > visibleWidth + 1 && !isAtEnd ? (
          <LinearGradient
            pointerEvents="none"
            colors={['rgba(255,255,255,0)', '#FFF']}
            start={{ x: 0, y: 0 }}
            end={{ x: 0.6, y: 0 }}
            style={styles.fade}
          >
            <Picture name="iconRightBlue" size={px2dp(28)} />
          </LinearGradient>
        ) : null}
      </View>
      {list && list.length > rowLimit ? (
        <ListButtonFooter text="加载更多" onPress={() => setRowLimit(rowLimit * 2)} />
      ) : null}
      {isLoading || list?.length === 0 ? (
        <View pointerEvents={onRetry ? 'auto' : 'none'} style={styles.notice}>
          {isLoading ? (
            <Loading />
          ) : onRetry ? (
            <ListButtonFooter text="加载失败，点击重试" onPress={onRetry} />
          ) : (
            noRecordsMessage
          )}
        </View>
      ) : null}
    </View>
  );
}

export type TableColumnProps = {
  value?: string | number | null;
  width?: number;
  /** Called with the value, so that the page can show the full text if the cell truncates it. */
  click?: (value: string | number | null | undefined) => unknown;
  /** Shown right after the value. */
  index?: ReactNode;
};

export const TableColumn = ({ value, width = defaultColumnWidth, click, index }: TableColumnProps) => (
  <Touchable disabled={!click} onPress={() => click?.(value)} style={[styles.cellBox, { width }]}>
    <Text numberOfLines={1} style={[styles.text, styles.cell]}>
      {value}
      {index}
    </Text>
  </Touchable>
);

const rowHeight = px2dp(80);
const styles = StyleSheet.create({
  box: { minHeight: px2dp(400), backgroundColor: '#fff' },
  table: { flexDirection: 'row' },
  ranks: { width: px2dp(60) },
  scrollContent: { minWidth: '100%', paddingRight: px2dp(60) },
  grid: { flexGrow: 1 },
  // Hints at more columns beyond the right edge. The padding in `scrollContent` has the same width, so that the last
  // column is not covered when the user scrolls to the end.
  fade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: px2dp(60),
    alignItems: 'flex-end',
    paddingTop: (rowHeight - px2dp(28)) / 2,
  },
  row: {
    height: rowHeight,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: '#EBEBEB',
  },
  headerRow: { backgroundColor: fill2 },
  rank: { justifyContent: 'center' },
  cellBox: { height: '100%', justifyContent: 'center' },
  text: { fontSize: px2dp(26), color: text5 },
  cell: { paddingHorizontal: px2dp(8), textAlign: 'center' },
  notice: { ...StyleSheet.absoluteFill, top: rowHeight, alignItems: 'center', justifyContent: 'center' },
});
