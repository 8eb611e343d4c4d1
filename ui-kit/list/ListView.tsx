/*
 * Connects `usePagedRows`, which holds the rows and the loading state, to `PagedList`, which draws
 * them. Reloading and loading more flow from the list back into the hook, and the resulting state
 * selects the spinner, the footer and the message for an empty list.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { PagedList } from '@/common/lists/PagedList';
import type { RowSource } from '@/common/lists/PagedRows';
import { createKeyGetter } from '@/common/lists/QVListView';
import { usePagedRows } from '@/common/lists/usePagedRows';
import { PictureMessage } from '@/common/messages/PictureMessage';

import { Loading, NoMore } from './pieces';

/**
 * Callers can't pass `continueAfterShortPage` because the component sets it itself.
 */
type ListViewProps<Row> = Omit<RowSource<Row>, 'onRefused' | 'continueAfterShortPage' | 'onLoadEnd'> & {
  renderRow: (row: Row, index: number, extraData: unknown) => ReactNode;
  keyProps?: string;
  numColumns?: number;
  columnWrapperStyle?: StyleProp<ViewStyle>;
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
  extraData?: unknown;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  renderEmpty?: () => ReactNode;
  /**
   * An empty string doesn't hide the text: the footer then falls back to its own wording.
   */
  noMoreText?: string;
  loadingTilte?: string; // sic
  /** Called after the user has started a reload. */
  onRefresh?: () => unknown;
};

/**
 * The kit's list, which loads its rows from a service. It loads when it mounts and when the user reloads it, but not
 * when `params` changes.
 */
export function ListView<Row>({ methods = 'GET', keyProps = 'id', extraData = {}, ...props }: ListViewProps<Row>) {
  const { noMoreText = '没更多了', loadingTilte = '正在加载更多' } = props;
  // `methods` was taken out of `props` to get its default, so it has to be put back here.
  const source = { ...props, methods, continueAfterShortPage: true };
  const { rows, loading, isLastPage, failure, loadMore, reload } = usePagedRows<Row>(source, false);
  // This return must stay below the hook call, since React needs the same hooks in each render.
  if (loading === 'first') return <Loading />;

  // The reload starts before `onRefresh` runs, and its promise goes back to `PagedList`. What
  // `onRefresh` returns is ignored.
  function refresh() {
    const reloadPromise = reload();
    props.onRefresh?.();
    return reloadPromise;
  }
  // A failure takes precedence over `renderEmpty`. If `renderEmpty` returns null, the default
  // picture appears, so null can't be used to show nothing.
  const empty = failure ? (
    <PictureMessage picture="network_error" lines="网络列表加载失败~" style={styles.message} />
  ) : (
    (props.renderEmpty?.() ?? <PictureMessage picture="empty07" lines="暂无更多数据~" style={styles.message} />)
  );

  return (
    <PagedList
      rows={rows}
      renderRow={(row, index) => props.renderRow(row, index, extraData)}
      keyOf={createKeyGetter(keyProps)}
      onReload={refresh}
      reloading={loading === 'again'}
      onLoadMore={loadMore}
      allowsLoadMoreButton={!isLastPage}
      header={props.renderHeader?.()}
      footer={
        <View>
          {props.renderFooter?.()}
          {loading === 'more' && !isLastPage ? <Loading loadingTilte={loadingTilte} /> : null}
          {isLastPage && rows.length > 0 ? <NoMore text={noMoreText || '没有更多了'} /> : null}
        </View>
      }
      empty={loading ? null : empty}
      extraData={extraData}
      numColumns={props.numColumns}
      columnWrapperStyle={props.columnWrapperStyle}
      horizontal={props.horizontal}
      style={props.style}
    />
  );
}

const styles = StyleSheet.create({ message: { marginTop: 80 } });
