import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  bizComponents,
  type DateRange,
  type ListHandle,
  PictureHeader,
  QVListView,
  SearchFilterBar,
  Text,
  useListSummary,
} from '@/common';

import { type AuditList, auditLists, auditTabs, type ExpenseParams, type FuelParams } from './audits';
import { type CostRecord, isPendingCost, reviewStateOptions } from './costs';
import { AuditRow } from './parts/AuditRow';

type FilterValue = string | number;
type AuditSearch = { carNo: string; dateRange: DateRange; typeIds: FilterValue[]; stateCodes: FilterValue[] };
const emptySearch: AuditSearch = { carNo: '', dateRange: { startTime: '', endTime: '' }, typeIds: [], stateCodes: [] };

/**
 * Loads the cost types that the filter offers in each tab. There is one request per tab, because a type may not say
 * which kind of cost it belongs to.
 */
async function loadTypesByTab() {
  const replies = await Promise.all(
    auditTabs.map(({ kinds: costTypeParentCodes }) => api.expense.queryCostTypeList({ costTypeParentCodes, type: 1 })),
  );
  return replies.map(({ success, data }) =>
    // Types that failed to load stay undefined, and are requested again.
    success
      ? (data ?? []).map(({ typeName = '', costTypeId = '' }) => ({ name: typeName, val: costTypeId }))
      : undefined,
  );
}

/** Lists what the company's drivers have spent on the road, for the people who review it. */
export function CarManagementExpenseAudit() {
  const [tab, setTab] = useState(auditTabs[0]);
  const [search, setSearch] = useState(emptySearch);
  const [typesByTab, setTypesByTab] = useState<Awaited<ReturnType<typeof loadTypesByTab>>>();
  const listRef = useRef<ListHandle>(null);
  const { summary, listProps } = useListSummary<Record<string, FilterValue | undefined>>();
  useDeviceEvent('refexpList', () => listRef.current?._init());

  const tabIndex = auditTabs.indexOf(tab);
  // Only used for expenses, whose tabs have one kind each.
  const [kind] = tab.kinds;
  /** Loads the cost types of all tabs into `typesByTab`. */
  async function updateTypesByTab() {
    const loadedTypes = await loadTypesByTab();
    setTypesByTab((previous) => loadedTypes.map((tabTypes, index) => tabTypes ?? previous?.[index]));
    // If this returned types, the filter would also show them in a tab whose own types failed to load.
    return undefined;
  }
  const sections = {
    dateRange: { title: '费用产生日期', ranges: ['今天', '近3天', '近7天', '近15天'] },
    typeIds: {
      title: '费用项',
      multiple: true,
      options: typesByTab?.[tabIndex] ?? updateTypesByTab,
    },
    stateCodes: { title: '客户状态', multiple: true, options: reviewStateOptions },
  } as const;

  function openRecord(cost: CostRecord) {
    const { costVerifyId, costOilId } = cost;
    const isPending = isPendingCost(cost);
    if (tab.isFuelOrUrea) {
      return isPending
        ? goTo('CarManagementOilEdit', { costOilId, pageType: tab.type })
        : goTo('CarManagementExOilDetail', { costOilId });
    }
    const tabParams = { pageType: tab.type, costTypeParentCodes: kind };
    return isPending
      ? goTo('CarManagementExpenseEdit', { costVerifyId, ...tabParams })
      : goTo('CarManagementExpenseDetail', { detail: { costVerifyId }, ...tabParams });
  }

  const { source, paramsOf, totalOf } = auditLists[tab.isFuelOrUrea ? 'fuel' : 'expense'] as AuditList<
    ExpenseParams | FuelParams
  >;
  const filter = {
    carNo: search.carNo,
    time1: search.dateRange.startTime,
    time2: search.dateRange.endTime,
    typeIds: search.typeIds,
    stateCodes: search.stateCodes,
    kind,
  };
  return (
    <View style={styles.page}>
      <PictureHeader background="bgDiaodu" title="expenseAuditText" />
      <bizComponents.HeadTabs
        tabSources={auditTabs}
        status={tab.type}
        changeStatus={(type) => {
          setTab(auditTabs.find((auditTab) => auditTab.type === type) ?? tab);
          // Each tab has its own types, so deselect those of the previous tab.
          setSearch((previous) => ({ ...previous, typeIds: [] }));
        }}
      />
      <SearchFilterBar
        placeholder="请输入车牌号搜索"
        title="全部筛选"
        sections={sections}
        submitOnReset
        unconfirmedSelection="keep"
        controlledValues={{ typeIds: search.typeIds }}
        onChange={(carNo, selection) => setSearch({ carNo, ...selection })}
      />
      <View style={styles.total}>
        <Text style={styles.caption}>汇总金额</Text>
        <Text style={styles.amount}>{`￥${summary ? (totalOf(summary) ?? 0) : '--'}`}</Text>
      </View>
      <View style={styles.list}>
        <QVListView
          key={source.url}
          ref={listRef}
          {...source}
          params={paramsOf(filter)}
          noMoreText=" "
          {...listProps}
          renderRow={(record) => (
            <AuditRow record={record} isFuelOrUrea={tab.isFuelOrUrea} onClick={() => openRecord(record)} />
          )}
          emptyText="暂时没有上报记录"
          emptyImg="empty01"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  total: { paddingHorizontal: px2dp(32), paddingTop: px2dp(20) },
  caption: { fontSize: px2dp(26), color: Colors.text4 },
  amount: { fontSize: px2dp(40), fontWeight: 'bold', fontVariant: ['tabular-nums'], color: Colors.text6 },
  list: { flex: 1 },
});
