/*
 * Shows three kinds of records through one list component. `recordType` selects the endpoint, the
 * filter bar, the row component and the add button, while `params` holds the filter of the current
 * tab only. Requests add the company ID and, except for contracts, the creator choice. Events from
 * other pages raise `reloadCount`, which is part of the list's key, so the list is rebuilt and
 * loads again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListParams } from '@/app/api/apiTypes';
import type { ListSource } from '@/app/api/endpoint';
import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { LogisticsContractRow } from '@/business/contracts/apiTypes';
import { openNewOrder, type TransportOrderRow } from '@/business/freight';
import {
  bizComponents,
  DropdownFilter,
  QVHeader,
  QVListView,
  QVSubsection,
  SearchFilterBar,
  Touchable,
} from '@/common';
import { Picture } from '@/images';

import {
  orderFilterSections,
  sourceFilterSections,
  sourceStatusOptions,
  toOrderParams,
  toSourceParams,
} from './filters';
import type { GoodsSourceRow } from './goodsSource';
import { GoodsSourceItem } from './parts/GoodsSourceItem';
import { LogisticsContractItem } from './parts/LogisticsContractItem';
import { SalesmanOrderItem } from './parts/SalesmanOrderItem';

/**
 * 1 = cargo sources, 2 = logistics contracts, 3 = orders. Other pages send these numbers with "refrashTransportList".
 */
type RecordType = 1 | 2 | 3;

/**
 * The order must follow the numbers, because the tab bar gets `recordType - 1` as its index:
 * orders have number 3, so they must be the third entry, at index 2.
 */
const recordTypes: readonly { name: string; recordType: RecordType }[] = [
  { name: '货源', recordType: 1 },
  { name: '合同', recordType: 2 },
  { name: '订单', recordType: 3 },
];
const emptyFilter = { creationDates: { startTime: '', endTime: '' }, from: '', to: '' };
/** The params of the three lists. */
type Params = ListParams<'salesman.pageGoodsSource'> &
  ListParams<'contract.pageLogistics'> &
  ListParams<'salesman.pageOrder'>;
/** The page adds the company to the filter when it requests the rows. */
type FilterParams = Omit<Params, 'enterpriseId'>;
type Row = GoodsSourceRow | LogisticsContractRow | TransportOrderRow;
/** Filter fields of the order service that this page does not offer. They are sent as empty strings. */
const unusedFilters = { contractNo: '', custMobile: '', custName: '', enterpriseName: '', orderNo: '' };
/**
 * Each tab starts from a blank filter in the shape that its own endpoint takes. Contracts have
 * just one search text, `parm`.
 */
const initialParams: Record<RecordType, FilterParams> = {
  1: toSourceParams('', emptyFilter),
  2: { parm: '' },
  3: toOrderParams('', emptyFilter),
};
const listConfigs = {
  1: lists.salesman.pageGoodsSource,
  2: lists.contract.pageLogistics,
  3: lists.salesman.pageOrder,
} as const;
/**
 * A new source starts with the page that selects the customer, not with the form itself.
 */
const addButtons = {
  1: { label: '新增货源', onPress: () => goTo('AddSourceBeforeSalesMan', {}) },
  2: { label: '新增合同', onPress: () => goTo('AddOrEditContract', { type: 'add', detail: {} }) },
  3: { label: '新增订单', onPress: openNewOrder },
};

/** The lists of cargo sources, logistics contracts and transport orders, each in its own tab. */
export const SourceMain = observer(function SourceMain() {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  const [recordType, setRecordType] = useState<RecordType>(1);
  // Not reset by `showList`, so the choice between own and all records carries over from sources
  // to orders and back.
  const [showsOwnOnly, setShowsOwnOnly] = useState(true);
  const [params, setParams] = useState(initialParams[1]);
  const [reloadCount, setReloadCount] = useState(0);

  // Type and filter must change together. If `params` stayed, the new list would be requested with
  // fields made for the old one, such as a source status on an order request.
  function showList(newType: RecordType) {
    setRecordType(newType);
    setParams(initialParams[newType]);
  }
  useDeviceEvent('refrashTransportList', (requestedType) => {
    // If the tab is already open, `showList` is skipped to keep the user's filter. A 1 that
    // arrives on the orders tab switches to sources; on the sources tab it only reloads the list,
    // as does a value that is not a known number.
    if (requestedType !== recordType && (requestedType === 1 || requestedType === 2 || requestedType === 3))
      showList(requestedType);
    // The list's key goes from `1 0` to `1 1`, for example, so React discards the old list and
    // mounts a new one.
    setReloadCount((previous) => previous + 1);
  });
  useDeviceEvent('refrashOrderList', () => setReloadCount((previous) => previous + 1));
  useDeviceEvent('rfContractList', () => setReloadCount((previous) => previous + 1));

  // Derived from `params` rather than stored, so the dropdown and the filter bar, which both
  // change `status`, show the same value.
  const selectedStatusOption = sourceStatusOptions.find(({ value }) => value === params.status);
  const recordName = recordType === 3 ? '订单' : '货源';
  // Contract requests get no `userId` field from here. For the other two types, showing all
  // records means an empty `userId`.
  const creatorParams = recordType === 2 ? {} : { userId: showsOwnOnly ? userBaseInfo.userId : '' };
  // The casts hold only while `listConfigs` and this function agree on what each `recordType`
  // means; a new type needs a case in both.
  const renderRow = (row: Row) => {
    if (recordType === 1) return <GoodsSourceItem source={row as GoodsSourceRow} />;
    if (recordType === 2) return <LogisticsContractItem contract={row as LogisticsContractRow} />;
    return <SalesmanOrderItem order={row as TransportOrderRow} />;
  };
  // Order matters in the list's `params`: the blanks come first so that values from the filter
  // replace them, and the creator and company come last so that no filter field can override them.
  // Each tab mounts its own filter bar, so text typed in one tab does not carry over to another.
  return (
    <View style={styles.page}>
      <QVHeader title="货源管理" />
      <View style={styles.typeTabs}>
        <QVSubsection
          key={recordType}
          list={recordTypes}
          current={recordType - 1}
          onChange={(tab) => tab.recordType !== recordType && showList(tab.recordType)}
        />
      </View>
      {recordType === 2 ? null : (
        <View style={styles.tabs}>
          <bizComponents.HeadTabs
            tabSources={[
              { tab: `我的${recordName}`, type: 1 },
              { tab: `全部${recordName}`, type: 2 },
            ]}
            status={showsOwnOnly ? 1 : 2}
            changeStatus={(type) => setShowsOwnOnly(type === 1)}
            style={styles.creatorTabs}
          />
          {recordType === 1 ? (
            <DropdownFilter
              dataSource={sourceStatusOptions}
              value={selectedStatusOption}
              onPress={({ value }) => setParams({ ...params, status: value })}
            />
          ) : null}
        </View>
      )}
      {recordType === 1 ? (
        <SearchFilterBar
          key="sources"
          placeholder="请输入货源编号、客户名或电话"
          title="全部筛选"
          sections={sourceFilterSections}
          controlledValues={{ status: params.status ? [params.status] : [] }}
          submitOnReset
          onChange={(text, filter) => setParams(toSourceParams(text, filter))}
        />
      ) : null}
      {recordType === 2 ? (
        <SearchFilterBar
          key="contracts"
          placeholder="请输入合同名称、编号或货主"
          onChange={(parm) => setParams({ parm })}
        />
      ) : null}
      {recordType === 3 ? (
        <SearchFilterBar
          key="orders"
          placeholder="请输入订单编号、客户姓名或电话"
          title="全部筛选"
          sections={orderFilterSections}
          submitOnReset
          onChange={(text, filter) => setParams(toOrderParams(text, filter))}
        />
      ) : null}
      <QVListView
        key={`${recordType} ${reloadCount}`}
        {...(listConfigs[recordType] as ListSource<Row, Params>)}
        keyProps={recordType === 3 ? 'orderId' : 'id'}
        params={{
          ...(recordType === 3 && unusedFilters),
          ...params,
          ...creatorParams,
          enterpriseId: enterpriseInfo.enterpriseId,
        }}
        renderRow={renderRow}
        emptyText="暂无数据"
        renderFooter={() => <View style={styles.bottomSpace} />}
      />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={addButtons[recordType].label}
        onPress={addButtons[recordType].onPress}
        style={styles.addButton}
      >
        <Picture name="iconAddOrange" size={px2dp(96)} />
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  typeTabs: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
  tabs: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.fill1 },
  creatorTabs: { width: 'auto', flex: 2.4 },
  bottomSpace: { height: px2dp(150) },
  // Keep the button above the list's own back-to-top button.
  addButton: { position: 'absolute', right: px2dp(24), bottom: px2dp(150) },
});
