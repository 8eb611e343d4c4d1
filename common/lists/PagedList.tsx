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

import { ListAskFooter } from './footers';
import { ListRow } from './ListRow';
import { PullDown } from './PullDown';
import { RowSlot, RowSlots } from './rowSlots';
import { StickyHeader } from './StickyHeader';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type PagedListProps<Row> = {
  ref?: Ref<FlatList<Row>>;
  rows: readonly Row[];
  renderRow: (row: Row, index: number) => ReactNode;
  /** What tells the rows apart; should it occur twice, their place does. */
  keyOf: (row: Row, index: number) => string;
  /** The user pulled the list down; without it that does nothing. */
  onReload?: () => unknown;
  reloading?: boolean;
  reloadColor?: string;
  /** The end of the rows is near. */
  onMore?: () => unknown;
  /** The first row in sight is about that one. */
  onSee?: (row: number) => void;
  /** How near, in heights of the list. */
  moreWithin?: number;
  /** Whether a further page may come; asked for by hand where the list cannot tell what is in sight. */
  mayGrow?: boolean;
  header?: ReactNode;
  /** Follows the header, and stays in sight once that has been scrolled away. For lists of one column. */
  pinned?: ReactNode;
  footer?: ReactNode;
  empty?: ReactNode;
  separator?: ReactNode;
  onScroll?: (event: ScrollEvent) => unknown;
  extraData?: unknown;
  numColumns?: number;
  columnWrapperStyle?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  scrollBar?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Stands for what is pinned, which a list can only hold among its rows. */
const pin = {};

/** A row keeps its key when others come above it, so that what is open in it stays open. */
function keysOf<Row>(rows: readonly Row[], keyOf: (row: Row, index: number) => string) {
  const known = new Set<string>();
  return rows.map((row, index) => {
    const name = keyOf(row, index);
    const key = known.has(name) ? `${name}-${index}` : name;
    known.add(key);
    return key;
  });
}

const element = (node: ReactNode): ReactElement | null => (node === null || node === undefined ? null : <>{node}</>);

/** Draws rows, as many as are in sight and some around them, with reloading from the top and more rows at the end. */
export function PagedList<Row>({
  rows,
  renderRow,
  keyOf,
  onReload,
  reloading = false,
  onMore,
  ...props
}: PagedListProps<Row>) {
  const { numColumns = 1, horizontal = false, mayGrow = true, moreWithin = 0.5 } = props;
  // Inside another scroll view a list is as high as its rows: its end is always in sight, and would never stop asking.
  const [endless, setEndless] = useState(false);

  const sizes = useRef({ view: 0, content: 0, offset: 0 });
  const askedAfter = useRef<readonly Row[]>(null);

  /** The list's own call for more misses rows that arrive and do not fill the view. Once for the same rows in sight. */
  function lookForEnd(change: Partial<typeof sizes.current>) {
    const { view, content, offset } = Object.assign(sizes.current, change);
    if (content > 0) props.onSee?.(Math.floor((rows.length * offset) / content));
    const isNear = content - view - offset <= view * moreWithin;
    if (!isNear) askedAfter.current = null;
    if (!isNear || endless || !view || !rows.length || askedAfter.current === rows) return;
    askedAfter.current = rows;
    onMore?.();
  }
  function measure({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    const isEndless = !horizontal && height > screenHeight * 1.5;
    setEndless(isEndless);
    if (!isEndless) lookForEnd({ view: horizontal ? width : height });
    if (Platform.OS !== 'web') return;
    // A browser's list that was covered while it still scrolled has heard that it stands at its top.
    const { target } = nativeEvent as unknown as { target: Element };
    if (target.scrollTop > 0 && !sizes.current.offset) target.dispatchEvent(new Event('scroll'));
  }
  function follow(event: ScrollEvent) {
    const { x, y } = event.nativeEvent.contentOffset;
    lookForEnd({ offset: horizontal ? x : y });
    props.onScroll?.(event);
  }

  const { pinned } = props;
  const first = pinned ? 1 : 0;
  const data = pinned ? [pin as Row, ...rows] : (rows as Row[]);
  const keys = keysOf(rows, keyOf);
  const empty = <View style={styles.empty}>{props.empty}</View>;
  return (
    <View style={[styles.list, props.style]}>
      <RowSlots rows={data}>
        <FlatList<Row>
          // The number of columns of a list cannot change.
          key={numColumns}
          ref={props.ref}
          data={data}
          CellRendererComponent={numColumns === 1 ? RowSlot : undefined}
          renderItem={({ item, index }) =>
            item === pin ? (
              <>{pinned}</>
            ) : (
              <ListRow row={item} index={index - first} renderRow={renderRow} extraData={props.extraData} />
            )
          }
          keyExtractor={(item, index) => (item === pin ? 'pinned' : keys[index - first])}
          stickyHeaderIndices={pinned ? [props.header ? 1 : 0] : undefined}
          StickyHeaderComponent={StickyHeader}
          extraData={props.extraData}
          numColumns={numColumns}
          columnWrapperStyle={numColumns > 1 ? props.columnWrapperStyle : undefined}
          horizontal={horizontal}
          ListHeaderComponent={element(props.header)}
          ListEmptyComponent={empty}
          ListFooterComponent={
            <>
              {pinned && rows.length === 0 ? empty : null}
              {props.footer}
              {endless && onMore && mayGrow && rows.length > 0 ? (
                <ListAskFooter text="加载更多" onPress={onMore} />
              ) : null}
            </>
          }
          ItemSeparatorComponent={props.separator ? () => props.separator : undefined}
          onContentSizeChange={(width, height) => lookForEnd({ content: horizontal ? width : height })}
          onLayout={measure}
          onScroll={follow}
          scrollEventThrottle={16}
          refreshControl={
            onReload && <PullDown refreshing={reloading} onRefresh={() => void onReload()} color={props.reloadColor} />
          }
          showsVerticalScrollIndicator={props.scrollBar ?? false}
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
