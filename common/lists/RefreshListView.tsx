import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp, text3 } from '@/app/theme';

import { Text } from '../base/Text';
import { EmptyView } from '../messages/EmptyView';

import { ListLoadingFooter } from './footers';
import { PagedList, type ScrollEvent } from './PagedList';

type RefreshListViewProps<Row> = {
  sources?: readonly Row[];
  renderItem: (info: { item: Row; index: number }) => ReactNode;
  singleKey?: (row: Row, index: number) => string;
  /** Whether the rows are being reloaded. */
  isLoading?: boolean;
  /** 0: there may be more rows, 1: there are no more rows, 2: more rows are loading. */
  showFoot?: 0 | 1 | 2;
  /** Whether the text at the end of the list says that only the shipping history of the last 30 days is shown. */
  isHistory?: boolean;
  onDropdownRefresh?: () => unknown;
  onPullUpMore?: () => unknown;
  /**
   * The distance from the end of the list at which more rows are requested, as a multiple of the list's visible height.
   */
  onEndSize?: number;
  loadColor?: readonly string[];
  tintColor?: readonly string[];
  /** Has no effect: it was the text of the system's refresh control, which no longer shows any text. */
  loadTitle?: string;
  styleFoot?: StyleProp<ViewStyle>;
  customEmptyView?: ReactNode;
  noText?: string;
  noTextSecond?: string;
  numColumns?: number;
  ListHeaderComponent?: ReactNode;
  ItemSeparatorComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  showVerticalScroll?: boolean;
  onScroll?: (event: ScrollEvent) => unknown;
};

/**
 * A list for pages that load the rows themselves. It renders the rows, and reports when the user wants to reload them
 * or load more.
 */
export function RefreshListView<Row>({
  sources = [],
  showFoot,
  isLoading = false,
  ...props
}: RefreshListViewProps<Row>) {
  const { onPullUpMore, isHistory, singleKey = (_, index) => String(index) } = props;

  const footer = (
    <View style={[styles.foot, showFoot === 2 && props.styleFoot]}>
      {showFoot === 2 ? <ListLoadingFooter loadingTilte="正在加载更多数据.." /> : null}
      {showFoot === 1 ? (
        <Text style={[styles.endText, isHistory && styles.history]}>
          {isHistory ? '仅显示30天内的发货历史' : '没有更多数据了'}
        </Text>
      ) : null}
    </View>
  );
  const empty =
    props.customEmptyView ?? (showFoot ? null : <EmptyView noText={props.noText} noTextSecond={props.noTextSecond} />);
  return (
    <PagedList
      rows={sources}
      renderRow={(item, index) => props.renderItem({ item, index })}
      keyOf={singleKey}
      onReload={props.onDropdownRefresh}
      reloading={isLoading}
      reloadColor={(props.loadColor ?? props.tintColor ?? ['#FFC55D'])[0]}
      onLoadMore={onPullUpMore}
      loadMoreThreshold={props.onEndSize ?? 0.1}
      allowsLoadMoreButton={showFoot === 0}
      header={props.ListHeaderComponent}
      footer={onPullUpMore && !(showFoot === 1 && isLoading) ? footer : null}
      empty={empty}
      separator={props.ItemSeparatorComponent}
      numColumns={props.numColumns}
      onScroll={props.onScroll}
      showsScrollBar={props.showVerticalScroll ?? true}
      style={props.style}
    />
  );
}

const styles = StyleSheet.create({
  foot: { height: px2dp(200), alignItems: 'center' },
  endText: { paddingVertical: px2dp(10), fontSize: px2dp(28), color: text3 },
  history: { paddingTop: px2dp(24), fontSize: px2dp(28), color: '#999796' },
});
