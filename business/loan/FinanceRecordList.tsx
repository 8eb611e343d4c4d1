import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { px2dp } from '@/app/theme';
import { QVEmpty, QVListView } from '@/common';
import type { QVListViewProps } from '@/common/lists/QVListView';

type FinanceRecordListProps<Row, Params> = ListSource<Row, Params> &
  Omit<QVListViewProps<Row, Params>, 'renderRow' | 'noMoreText'> & {
    params: Params;
    children: (row: Row) => ReactNode;
  };

const defaultEmptyText = '暂无相关信息';

/**
 * A list of loan, factoring or insurance records, each shown as a card. By default, all of these lists show the same
 * text if they are empty.
 */
export const FinanceRecordList = <Row, Params extends object>({
  children,
  ...listProps
}: FinanceRecordListProps<Row, Params>) => (
  <QVListView
    emptyText={defaultEmptyText}
    emptyImg="empty04"
    {...listProps}
    noMoreText="已经没有更多记录啦~"
    renderRow={(row) => <View style={styles.row}>{children(row)}</View>}
  />
);

export const EmptyFinanceRecordList = () => (
  <QVEmpty emptyImg="empty04" desc={defaultEmptyText} boxStyle={styles.empty} />
);

const styles = StyleSheet.create({
  row: { marginHorizontal: px2dp(24), marginTop: px2dp(20) },
  empty: { marginTop: px2dp(180) },
});
