/*
 * Shows a company the waybills of the sources it has published, with status tabs, a search bar and
 * a paged list. The tabs and the search bar write to two pieces of state, which are merged into
 * the list's params. Replies flow back the other way: the data that comes with the rows also feeds
 * the counts on the tabs. Deposit refunds and the "flist" device event share one reload function,
 * which works through the list's ref.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  receiptStateOptions,
  type WaybillCounts,
  type WaybillStatusFilter,
  WaybillStatusTabs,
} from '@/business/waybill';
import {
  EnterpriseGate,
  getPastMonthRange,
  type ListHandle,
  QVHeader,
  QVListView,
  SearchFilterBar,
  toDateTimeRange,
} from '@/common';

import { SharedCargoWaybillCard } from './parts/SharedCargoWaybillCard';
import { useDepositRefund } from './useDepositRefund';

const listProps = {
  ...lists.supply.pageSourceOrderWaybillByPublishEnterprise,
  pageSize: 5,
} as const;

const routerFrom = 'SupplySharingSourceWaybillOrder';

/**
 * The keys are the names under which the chosen values arrive in onChange below. The initial range
 * of publishDates has to match getPastMonthRange() in the initial search state, or the bar would
 * show another period than the list was loaded for.
 */
const sections = {
  publishDates: { title: '发布时间', ranges: ['今天', '近3天', '近7天', '近1月'], initialValue: '近1月' },
  receiptState: { title: '回单审核状态', options: receiptStateOptions },
  createrName: { title: '发布人', placeholder: '请输入发布人姓名' },
  carrierEnterpriseName: { title: '承运企业', placeholder: '请输入承运企业名称' },
} as const;

/** The waybills for the sources that a company has published, with their status and buttons for the next steps. */
export function SupplySharingSourceWaybillOrder({ route }: ScreenProps<typeof routerFrom>) {
  // As a tab, the page passes a renderer that returns null, so the left side of the header stays
  // empty. With undefined, the header keeps its own default.
  const { isTab } = route.params;
  return (
    <View style={styles.page}>
      <QVHeader title="运单管理" renderLeft={isTab ? () => null : undefined} />
      <EnterpriseGate showsJoinDialog>
        <PublisherWaybills />
      </EnterpriseGate>
    </View>
  );
}

/**
 * A component of its own, so that its state and its hooks start only once the gate renders its
 * children.
 */
function PublisherWaybills() {
  const [status, setStatus] = useState<WaybillStatusFilter>('');
  const [search, setSearch] = useState(() => ({
    carNo: '',
    ...toDateTimeRange(getPastMonthRange()),
    receiptState: '' as string | number,
    createrName: '',
    carrierEnterpriseName: '',
  }));
  const [counts, setCounts] = useState<WaybillCounts>({});
  const listRef = useRef<ListHandle>(null);
  // Reads the ref at the time of the call, and does nothing while no list is mounted.
  const reload = () => listRef.current?._init();
  // The sheet is rendered once beside the list, while the remaining actions are spread into the
  // cards.
  const { sheet, ...depositActions } = useDepositRefund(reload);
  useDeviceEvent('flist', reload);

  return (
    <>
      <WaybillStatusTabs listData={counts} status={status} changeStatus={setStatus} />
      <SearchFilterBar
        unconfirmedSelection="keep"
        placeholder="请输入车牌号、司机搜索"
        sections={sections}
        submitOnReset
        onChange={(carNo, { publishDates, receiptState = '', ...otherFilters }) =>
          setSearch({ carNo, receiptState, ...otherFilters, ...toDateTimeRange(publishDates) })
        }
      />
      <QVListView
        {...listProps}
        ref={listRef}
        params={{ ...search, status }}
        onDataReached={({ data }) => setCounts((data as WaybillCounts | null) ?? {})}
        renderRow={(waybill) => (
          <SharedCargoWaybillCard
            {...depositActions}
            waybill={waybill}
            routerFrom={routerFrom}
            canRefund
            openWaybill={(row) => goTo('TrandsportOrderDetail', { transportId: row.id, routerFrom, row })}
          />
        )}
        emptyText="暂未搜索到相关信息"
        style={styles.list}
      />
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  list: { backgroundColor: Colors.fill4 },
});
