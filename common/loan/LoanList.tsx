/*
 * Wraps `QVListView` in the look that the loan and factoring lists share: row margins, empty
 * picture and end text. The source, the parameters and the content of a row stay with the caller.
 * `NothingHere` shows the same picture and words where there is no list.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/line';
import { px2dp } from '@/app/theme';
import { type ListHandle, QVEmpty, QVListView } from '@/common';

type LoanListProps<Row> = ListSource & {
  ref?: Ref<ListHandle>;
  params: object;
  rows?: string;
  /**
   * With `never` as the parameter type, a caller can pass a callback that declares its own type of
   * reply.
   */
  onDataReached?: (reply: never) => unknown;
  /** What an empty list says. */
  emptyText?: string;
  children: (row: Row) => ReactNode;
};

/**
 * Used when `emptyText` is undefined or null; an empty string is passed on as it is.
 */
const nothing = '暂无相关信息';

/** The lists of loans and factoring: cards below each other, the same words when there are none. */
export const LoanList = <Row,>({
  ref,
  url,
  methods,
  params,
  rows = 'data.list',
  children,
  ...props
}: LoanListProps<Row>) => (
  <QVListView
    ref={ref}
    url={url}
    methods={methods}
    params={params}
    dataPropsName={rows}
    noMoreText="已经没有更多记录啦~"
    onDataReached={props.onDataReached}
    renderRow={(row: Row) => <View style={styles.row}>{children(row)}</View>}
    emptyText={props.emptyText ?? nothing}
    emptyImg="empty04"
  />
);

export const NothingHere = () => <QVEmpty emptyImg="empty04" desc={nothing} boxStyle={styles.empty} />;

const styles = StyleSheet.create({
  row: { marginHorizontal: px2dp(24), marginTop: px2dp(20) },
  empty: { marginTop: px2dp(180) },
});
