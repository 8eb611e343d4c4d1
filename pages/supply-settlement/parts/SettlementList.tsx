import { type ReactNode, type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListSource } from '@/app/api/endpoint';
import { Colors, px2dp } from '@/app/theme';
import { type DateRange, type ListHandle, QVListView, SearchFilterBar, Text, useListSummary } from '@/common';

import type { CompanyRole } from '../settlements';

import { sumTextStyle } from './sumTextStyle';

/** The filter of a list: a date range, and the carrier or publisher that the user's company deals with. */
export type SettlementFilter = DateRange & { partyId?: string | number };
export const emptyFilter: SettlementFilter = { startTime: '', endTime: '' };

/**
 * The props of a page's own filter: the total to show, a callback for the selected filter, and the list to show below.
 */
export type ListFilterProps = {
  total: number | string;
  onFilter: (filter: SettlementFilter) => unknown;
  children: ReactNode;
};

type SettlementListProps<Row, Data, Params> = {
  ref?: RefObject<ListHandle<Row> | null>;
  source: ListSource<Row, Params> & { waitForAllRows?: boolean };
  params: Params;
  /** Title of the total above the list, and a function that finds the total in a reply. */
  totalTitle: string;
  totalOf: (data: Data) => number | string | null | undefined;
  /** Title of the date filter, which says what the days refer to. */
  dateTitle: string;
  /** Title of the filter by carrier or publisher. Without it, the list has no such filter. */
  partyTitle?: string;
  companyRole: CompanyRole;
  onFilter: (filter: SettlementFilter) => unknown;
  /** Replaces the total and the filter that these lists usually have. */
  renderFilter?: (filterProps: ListFilterProps) => ReactNode;
  renderRow: (row: Row) => ReactNode;
  /** Called when rows have loaded or failed to load. */
  onLoadEnd?: () => unknown;
  onRefresh?: () => unknown;
};

export type PartyOption = { name: string; val: string };
/**
 * Returns a function that loads the companies that the user's company deals with in this role. The function returns
 * undefined if they failed to load.
 */
export const createCounterpartyLoader = (companyRole: CompanyRole) => async () => {
  const loadParties = companyRole === 'Publish' ? api.supply.queryCarryEnterpriseId : api.supply.queryConsignEnterprise;
  const { success, data } = await loadParties({});
  return success ? (data ?? []).map(({ enterpriseId: val, enterpriseName: name }) => ({ name, val })) : undefined;
};

const createSections = ({
  dateTitle,
  partyTitle,
  companyRole,
}: Pick<SettlementListProps<0, 0, 0>, 'dateTitle' | 'partyTitle' | 'companyRole'>) => ({
  party: partyTitle
    ? {
        title: partyTitle,
        options: createCounterpartyLoader(companyRole),
        emptyText: '暂无可选企业',
        wideOptions: true,
      }
    : undefined,
  dates: { title: dateTitle, ranges: [] },
});

/**
 * A list of freight charges, service fees or bills. Their total stays visible above the list, together with the filter
 * that it depends on.
 */
export function SettlementList<Row, Data, Params extends object>({
  ref,
  totalTitle,
  totalOf,
  onFilter,
  onLoadEnd,
  ...props
}: SettlementListProps<Row, Data, Params>) {
  const [sections] = useState(() => createSections(props));
  const { summary, listProps } = useListSummary<object>();
  const total = summary ? (totalOf(summary as Data) ?? 0) : '--';
  const list = (
    <QVListView
      {...props.source}
      {...listProps}
      ref={ref}
      pageSize={5}
      params={props.params}
      onLoadEnd={(reply, rows) => {
        listProps.onLoadEnd(reply, rows);
        onLoadEnd?.();
      }}
      onRefresh={props.onRefresh}
      renderRow={props.renderRow}
      emptyText="暂未搜索到相关信息"
      style={styles.list}
    />
  );
  if (props.renderFilter) return props.renderFilter({ total, onFilter, children: list });
  return (
    <>
      <SearchFilterBar
        sections={sections}
        submitOnReset
        countedSections="requested"
        onChange={(_, { party, dates }) => onFilter({ ...dates, partyId: party })}
        renderBar={(filterButton) => (
          <View style={styles.bar}>
            <View style={styles.titleAndTotal}>
              <Text style={styles.title}>{totalTitle}</Text>
              <Text numberOfLines={1} style={styles.total}>
                {total}
              </Text>
            </View>
            {filterButton}
          </View>
        )}
      />
      {list}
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
  titleAndTotal: { flex: 1 },
  title: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  total: sumTextStyle,
  list: { backgroundColor: Colors.fill4 },
});
