import { type ReactNode, type Ref, useRef } from 'react';
import { type FlatList, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { NoFields } from '@/app/api/apiTypes';
import { useHandle } from '@/app/host';
import { px2dp } from '@/app/theme';
import type { PictureName } from '@/images';

import { LoadFailed } from '../loading/LoadFailed';
import { Loading } from '../loading/Loading';
import { QVEmpty } from '../messages/QVEmpty';

import { ListButtonFooter, ListLoadingFooter, ListNoMoreFooter } from './footers';
import { PagedList, type ScrollEvent } from './PagedList';
import type { RequiredParams, RowSource } from './PagedRows';
import { usePagedRows } from './usePagedRows';

/** The methods and data that a page can use through the list's ref. */
export type ListHandle<Row = unknown> = {
  /** Reloads the rows that are shown. */
  _init(): void;
  _scrollToOffset(target: { offset: number; animated?: boolean }): void;
  /** The rows loaded so far, including those of the latest page. */
  readonly state: { readonly dataSource: Row[] };
};

export type QVListViewProps<Row, Params = object> = Omit<
  RowSource<Row, Params>,
  'onRefused' | 'continueAfterShortPage'
> & {
  ref?: Ref<ListHandle<Row>> | Ref<ListHandle>;
  renderRow: (row: Row, index: number) => ReactNode;
  renderHeader?: () => ReactNode;
  /** Shown below the header. Stays visible when the header has scrolled out of view. */
  renderPinnedBar?: () => ReactNode;
  renderFooter?: () => ReactNode;
  /** The text of the empty state, shown below a picture. */
  emptyText?: string;
  emptyImg?: PictureName;
  /** Replaces `emptyText` and `emptyImg`. */
  renderEmpty?: () => ReactNode;
  /** Called when the user pulls the list down, in addition to reloading the rows. */
  onRefresh?: () => unknown;
  returnScroll?: (event: ScrollEvent) => unknown;
  /** The field that contains the unique key of a row. */
  keyProps?: string;
  /** The rows are re-rendered when this value changes, but nothing is loaded. */
  extraData?: unknown;
  numColumns?: number;
  columnWrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  noMoreText?: string;
  loadingTilte?: string; // sic
};

export const createKeyGetter = (field: string) => (row: unknown, index: number) => {
  const key = (row as Record<string, unknown> | null)?.[field];
  return key === undefined || key === null || key === '' ? `at ${index}` : String(key);
};

/**
 * A list that loads its rows from a service. Pages only have to pass the path, the request fields and a function that
 * renders a row.
 */
export function QVListView<Row, Params extends object = NoFields>({
  ref,
  url = '',
  methods = '',
  keyProps = 'id',
  ...props
}: QVListViewProps<Row, Params> & RequiredParams<Params>) {
  const { renderHeader, renderFooter, renderEmpty, noMoreText = '没有更多了', loadingTilte } = props;
  const { emptyText, emptyImg = 'empty07' } = props;
  const listRef = useRef<FlatList<Row>>(null);
  const {
    rows,
    loading,
    isLastPage,
    failure,
    loadMore,
    setFirstVisibleRowIndex,
    retry,
    reload,
    refetchWhenFocused,
    getRows,
  } = usePagedRows<Row, Params>({
    ...props,
    url,
    methods,
  });

  useHandle(ref as Ref<ListHandle<Row>>, {
    _init: refetchWhenFocused,
    _scrollToOffset: (target) => listRef.current?.scrollToOffset(target),
    state: {
      get dataSource() {
        return getRows() as Row[];
      },
    },
  });

  function handlePullDown() {
    props.onRefresh?.();
    return reload();
  }

  function renderEmptyState() {
    if (loading) return <Loading />;
    if (failure) return <LoadFailed reason={failure.reason} onRetry={retry} />;
    if (renderEmpty) return renderEmpty();
    return emptyText ? <QVEmpty emptyImg={emptyImg} desc={emptyText} boxStyle={styles.empty} /> : null;
  }

  const footer = rows.length > 0 && (
    <>
      {loading === 'more' ? <ListLoadingFooter loadingTilte={loadingTilte} /> : null}
      {failure ? <ListButtonFooter text="加载失败，点击重试" onPress={retry} /> : null}
      {isLastPage && !loading && !failure ? <ListNoMoreFooter text={noMoreText} /> : null}
    </>
  );

  return (
    <PagedList
      ref={listRef}
      rows={rows}
      renderRow={props.renderRow}
      keyOf={createKeyGetter(keyProps)}
      onReload={url || props.onRefresh ? handlePullDown : undefined}
      reloading={loading === 'again'}
      onLoadMore={loadMore}
      onVisibleRowIndexChange={setFirstVisibleRowIndex}
      allowsLoadMoreButton={!isLastPage && !loading && !failure}
      header={renderHeader?.()}
      pinnedBar={props.renderPinnedBar?.()}
      footer={
        <>
          {renderFooter?.()}
          {footer}
        </>
      }
      empty={renderEmptyState()}
      onScroll={props.returnScroll}
      extraData={props.extraData}
      numColumns={props.numColumns}
      columnWrapperStyle={props.columnWrapperStyle}
      style={props.style}
    />
  );
}

const styles = StyleSheet.create({ empty: { marginTop: px2dp(180) } });
