import { type ReactNode, type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListSource } from '@/app/api/line';
import { Colors, px2dp } from '@/app/theme';
import { type DateRange, type ListHandle, QVListView, SearchFilterBar, Text, useListFacts } from '@/common';

import type { Side } from '../settlements';

import { sumText } from './sumText';

/** What narrows a list: the other company, and a range of days. */
export type Wanted = DateRange & { party?: string | number };
export const everything: Wanted = { startTime: '', endTime: '' };

/** What a filter of the page's own gets: the sum to show, the list below it, and whom to tell what is wanted. */
export type ListFrame = { total: number | string; onFilter: (wanted: Wanted) => unknown; children: ReactNode };

type SettlementListProps<Row, Data> = {
  ref?: RefObject<ListHandle<Row> | null>;
  source: ListSource & { waitsForAll?: boolean };
  params: object;
  /** Names the sum above the list, and finds it in a reply. */
  title: string;
  totalOf: (data: Data) => number | string | null | undefined;
  /** What the range of days is about. */
  dateTitle: string;
  /** The name of the other company; without it the list has no filter for it. */
  partyTitle?: string;
  side: Side;
  onFilter: (wanted: Wanted) => unknown;
  /** In place of the bar and the filter that all lists have. */
  renderFrame?: (frame: ListFrame) => ReactNode;
  renderRow: (row: Row) => ReactNode;
  /** Rows have come, or did not. */
  onLoadEnd?: () => unknown;
  onRefresh?: () => unknown;
};

type Party = { enterpriseId: string; enterpriseName: string };

export type PartyOption = { name: string; val: string };
/** The companies with which the user's own has to do on this side; nothing when they did not load. */
export const partiesFor = (side: Side) => async () => {
  const ask = side === 'Publish' ? api.supply.queryCarryEnterpriseId : api.supply.queryConsignEnterprise;
  const { success, data } = await ask<Party[] | null>({});
  return success ? (data ?? []).map(({ enterpriseId: val, enterpriseName: name }) => ({ name, val })) : undefined;
};

const filterOf = ({
  dateTitle,
  partyTitle,
  side,
}: Pick<SettlementListProps<0, 0>, 'dateTitle' | 'partyTitle' | 'side'>) => ({
  party: partyTitle ? { title: partyTitle, options: partiesFor(side), none: '暂无可选企业', wide: true } : undefined,
  dates: { title: dateTitle, ranges: [] },
});

/** Freights, service fees or their bills: their sum stays above them, with the filter that it goes by. */
export function SettlementList<Row, Data>({
  ref,
  title,
  totalOf,
  onFilter,
  onLoadEnd,
  ...props
}: SettlementListProps<Row, Data>) {
  const [sections] = useState(() => filterOf(props));
  const { facts, told } = useListFacts<object>();
  const total = facts ? (totalOf(facts as Data) ?? 0) : '--';
  const rows = (
    <QVListView<Row>
      {...props.source}
      {...told}
      ref={ref}
      pageSize={5}
      params={props.params}
      onLoadEnd={(reply, shown) => {
        told.onLoadEnd(reply, shown);
        onLoadEnd?.();
      }}
      onRefresh={props.onRefresh}
      renderRow={props.renderRow}
      emptyText="暂未搜索到相关信息"
      style={styles.list}
    />
  );
  if (props.renderFrame) return props.renderFrame({ total, onFilter, children: rows });
  return (
    <>
      <SearchFilterBar
        sections={sections}
        resetApplies
        counts="asked"
        onChange={(_, { party, dates }) => onFilter({ ...dates, party })}
        renderBar={(filterButton) => (
          <View style={styles.bar}>
            <View style={styles.sum}>
              <Text style={styles.title}>{title}</Text>
              <Text numberOfLines={1} style={styles.total}>
                {total}
              </Text>
            </View>
            {filterButton}
          </View>
        )}
      />
      {rows}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  sum: { flex: 1 },
  title: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  total: sumText,
  list: { backgroundColor: Colors.fill4 },
});
