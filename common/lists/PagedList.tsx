import { type ReactElement, type ReactNode, type Ref, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { screenHeight } from '@/app/theme';

import { ListButtonFooter } from './footers';
import { ListRow } from './ListRow';
import { PullToRefresh } from './PullToRefresh';
import { RowSlot, RowSlots } from './rowSlots';
import { StickyHeader } from './StickyHeader';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type PagedListProps<Row> = {
  ref?: Ref<FlatList<Row>>;
  rows: readonly Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  /** The unique key of a row. If a key occurs twice, the row's position is appended to it. */
  keyOf: (row: Row, index: number) => string;
  /** Called when the user pulls the list down. Without it, pulling does nothing. */
  onReload?: () => unknown;
  reloading?: boolean;
  reloadColor?: string;
  /** Called when the end of the list is near. */
  onLoadMore?: () => unknown;
  /** Called with the approximate index of the first visible row. */
  onVisibleRowIndexChange?: (rowIndex: number) => void;
  /**
   * The distance from the end of the list at which `onLoadMore` is called, as a multiple of the list's visible height.
   */
  loadMoreThreshold?: number;
  /**
   * Whether a list inside another scroll view may show a button that loads the next page. `onLoadMore` is called near
   * the end of other lists in any case.
   */
  allowsLoadMoreButton?: boolean;
  header?: ReactNode;
  /** Shown below the header. Stays visible when the header has scrolled out of view. Only for lists with one column. */
  pinnedBar?: ReactNode;
  footer?: ReactNode;
  empty?: ReactNode;
  separator?: ReactNode;
  onScroll?: (event: ScrollEvent) => unknown;
  extraData?: unknown;
  numColumns?: number;
  columnWrapperStyle?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  showsScrollBar?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Represents the `pinnedBar` element as a row, because a list can't pin anything except its own rows. */
const pinnedRow = {};

/**
 * Returns keys that don't change when new rows appear above, so that anything the user has opened in a row stays open.
 */
function keysOf<Row>(rows: readonly Row[], keyOf: (row: Row, index: number) => string) {
  const usedKeys = new Set<string>();
  return rows.map((row, index) => {
    const rowKey = keyOf(row, index);
    const key = usedKeys.has(rowKey) ? `${rowKey}-${index}` : rowKey;
    usedKeys.add(key);
    return key;
  });
}

const toElement = (node: ReactNode): ReactElement | null => (node === null || node === undefined ? null : <>{node}</>);

/** Renders the visible rows and some around them. Pulling the list down reloads it, and more rows load near its end. */
export function PagedList<Row>({
  rows,
  renderRow,
  keyOf,
  onReload,
  reloading = false,
  onLoadMore,
  ...props
}: PagedListProps<Row>) {
  const { numColumns = 1, horizontal = false, allowsLoadMoreButton = true, loadMoreThreshold = 0.5 } = props;
  // Inside another scroll view, a list is as tall as its rows. Its end would always count as visible, and the list
  // would request more rows forever.
  const [isNested, setIsNested] = useState(false);

  const scrollMetricsRef = useRef({ view: 0, content: 0, offset: 0 });
  const rowsAtLastRequestRef = useRef<readonly Row[]>(null);

  /**
   * Calls `onLoadMore` near the end of the list. `FlatList` has a similar callback, but does not call it if the new
   * rows don't fill the view.
   */
  function handleScrollMetricsChange(changedMetrics: Partial<typeof scrollMetricsRef.current>) {
    const { view, content, offset } = Object.assign(scrollMetricsRef.current, changedMetrics);
    if (content > 0) props.onVisibleRowIndexChange?.(Math.floor((rows.length * offset) / content));
    const isNearEnd = content - view - offset <= view * loadMoreThreshold;
    if (!isNearEnd) rowsAtLastRequestRef.current = null;
    if (!isNearEnd || isNested || !view || !rows.length || rowsAtLastRequestRef.current === rows) return;
    rowsAtLastRequestRef.current = rows;
    onLoadMore?.();
  }
  function handleLayout({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    const isMuchTallerThanScreen = !horizontal && height > screenHeight * 1.5;
    setIsNested(isMuchTallerThanScreen);
    if (!isMuchTallerThanScreen) handleScrollMetricsChange({ view: horizontal ? width : height });
    if (Platform.OS !== 'web') return;
    // In a browser, a list that is still scrolling when another page covers it reports that it is back at the top. When
    // the user returns, dispatch a scroll event, which reports the real position.
    const { target } = nativeEvent as unknown as { target: Element };
    if (target.scrollTop > 0 && !scrollMetricsRef.current.offset) target.dispatchEvent(new Event('scroll'));
  }
  function handleScroll(event: ScrollEvent) {
    const { x, y } = event.nativeEvent.contentOffset;
    handleScrollMetricsChange({ offset: horizontal ? x : y });
    props.onScroll?.(event);
  }

  const { pinnedBar } = props;
  const firstRowIndex = pinnedBar ? 1 : 0;
  const data = pinnedBar ? [pinnedRow as Row, ...rows] : (rows as Row[]);
  const keys = keysOf(rows, keyOf);
  const empty = <View style={styles.empty}>{props.empty}</View>;
  return (
    <View style={[styles.list, props.style]}>
      <RowSlots rows={data}>
        <FlatList<Row>
          // `FlatList` can't change its number of columns, so it is remounted.
          key={numColumns}
          ref={props.ref}
          data={data}
          CellRendererComponent={numColumns === 1 ? RowSlot : undefined}
          renderItem={({ item, index }) =>
            item === pinnedRow ? (
              <>{pinnedBar}</>
            ) : (
              <ListRow row={item} index={index - firstRowIndex} renderRow={renderRow} extraData={props.extraData} />
            )
          }
          keyExtractor={(item, index) => (item === pinnedRow ? 'pinned' : keys[index - firstRowIndex])}
          stickyHeaderIndices={pinnedBar ? [props.header ? 1 : 0] : undefined}
          StickyHeaderComponent={StickyHeader}
          extraData={props.extraData}
          numColumns={numColumns}
          columnWrapperStyle={numColumns > 1 ? props.columnWrapperStyle : undefined}
          horizontal={horizontal}
          ListHeaderComponent={toElement(props.header)}
          ListEmptyComponent={empty}
          ListFooterComponent={
            <>
              {pinnedBar && rows.length === 0 ? empty : null}
              {props.footer}
              {isNested && onLoadMore && allowsLoadMoreButton && rows.length > 0 ? (
                <ListButtonFooter text="加载更多" onPress={onLoadMore} />
              ) : null}
            </>
          }
          ItemSeparatorComponent={props.separator ? () => props.separator : undefined}
          onContentSizeChange={(width, height) => handleScrollMetricsChange({ content: horizontal ? width : height })}
          onLayout={handleLayout}
          onScroll={handleScroll}
          scrollEventThrottle={16}
          refreshControl={
            onReload && (
              <PullToRefresh refreshing={reloading} onRefresh={() => void onReload()} color={props.reloadColor} />
            )
          }
          showsVerticalScrollIndicator={props.showsScrollBar ?? false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          initialNumToRender={10}
          maxToRenderPerBatch={10}
          windowSize={7}
          contentContainerStyle={rows.length === 0 && styles.content}
        />
      </RowSlots>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1 },
  empty: { flexGrow: 1 },
});
