import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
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

import { orderParams, orderSections, sourceParams, sourceSections, sourceStates } from './filters';
import type { GoodsSourceRow } from './goodsSource';
import type { OrderRow } from './order';
import { addOrder } from './orderActions';
import { GoodsSourceItem } from './parts/GoodsSourceItem';
import { type LogisticsContract, LogisticsContractItem } from './parts/LogisticsContractItem';
import { SalesmanOrderItem } from './parts/SalesmanOrderItem';

/**
 * 1 = cargo sources, 2 = logistics contracts, 3 = orders. Other pages send these numbers with "refrashTransportList".
 */
type Mode = 1 | 2 | 3;
type Row = GoodsSourceRow | LogisticsContract | OrderRow;

const modes: readonly { name: string; mode: Mode }[] = [
  { name: '货源', mode: 1 },
  { name: '合同', mode: 2 },
  { name: '订单', mode: 3 },
];
const nothing = { created: { startTime: '', endTime: '' }, from: '', to: '' };
type Params = { status?: string | number; parm?: string };
/** Filter fields of the order service that this page does not offer. They are sent as empty strings. */
const unasked = { contractNo: '', custMobile: '', custName: '', enterpriseName: '', orderNo: '' };
const firstParams: Record<Mode, Params> = {
  1: sourceParams('', nothing),
  2: { parm: '' },
  3: orderParams('', nothing),
};
const sources = {
  1: lists.salesman.pageGoodsSource,
  2: lists.contract.pageLogistics,
  3: lists.salesman.pageOrder,
} as const;
const adding = {
  1: { label: '新增货源', open: () => goTo('AddSourceBeforeSalesMan', {}) },
  2: { label: '新增合同', open: () => goTo('AddOrEditContract', { type: 'add', detail: {} }) },
  3: { label: '新增订单', open: addOrder },
};

/** The lists of cargo sources, logistics contracts and transport orders, each in its own tab. */
export const SourceMain = observer(function SourceMain() {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  const [mode, setMode] = useState<Mode>(1);
  const [isMine, setIsMine] = useState(true);
  const [params, setParams] = useState(firstParams[1]);
  const [turn, setTurn] = useState(0);

  function show(next: Mode) {
    setMode(next);
    setParams(firstParams[next]);
  }
  useDeviceEvent('refrashTransportList', (asked) => {
    if (asked !== mode && (asked === 1 || asked === 2 || asked === 3)) show(asked);
    setTurn((previous) => previous + 1);
  });
  useDeviceEvent('refrashOrderList', () => setTurn((previous) => previous + 1));
  useDeviceEvent('rfContractList', () => setTurn((previous) => previous + 1));

  const state = sourceStates.find(({ value }) => value === params.status);
  const what = mode === 3 ? '订单' : '货源';
  const owner = mode === 2 ? {} : { userId: isMine ? userBaseInfo.userId : '' };
  const row = (one: Row) => {
    if (mode === 1) return <GoodsSourceItem source={one as GoodsSourceRow} />;
    if (mode === 2) return <LogisticsContractItem contract={one as LogisticsContract} />;
    return <SalesmanOrderItem order={one as OrderRow} />;
  };
  return (
    <View style={styles.page}>
      <QVHeader title="货源管理" />
      <View style={styles.modes}>
        <QVSubsection
          key={mode}
          list={modes}
          current={mode - 1}
          onChange={(chosen) => chosen.mode !== mode && show(chosen.mode)}
        />
      </View>
      {mode === 2 ? null : (
        <View style={styles.tabs}>
          <bizComponents.HeadTabs
            tabSources={[
              { tab: `我的${what}`, type: 1 },
              { tab: `全部${what}`, type: 2 },
            ]}
            status={isMine ? 1 : 2}
            changeStatus={(type) => setIsMine(type === 1)}
            style={styles.owners}
          />
          {mode === 1 ? (
            <DropdownFilter
              dataSource={sourceStates}
              value={state}
              onPress={({ value }) => setParams({ ...params, status: value })}
            />
          ) : null}
        </View>
      )}
      {mode === 1 ? (
        <SearchFilterBar
          key="sources"
          placeholder="请输入货源编号、客户名或电话"
          title="全部筛选"
          sections={sourceSections}
          controlledValues={{ status: params.status ? [params.status] : [] }}
          submitOnReset
          onChange={(text, choices) => setParams(sourceParams(text, choices))}
        />
      ) : null}
      {mode === 2 ? (
        <SearchFilterBar
          key="contracts"
          placeholder="请输入合同名称、编号或货主"
          onChange={(parm) => setParams({ parm })}
        />
      ) : null}
      {mode === 3 ? (
        <SearchFilterBar
          key="orders"
          placeholder="请输入订单编号、客户姓名或电话"
          title="全部筛选"
          sections={orderSections}
          submitOnReset
          onChange={(text, choices) => setParams(orderParams(text, choices))}
        />
      ) : null}
      <QVListView<Row>
        key={`${mode} ${turn}`}
        {...sources[mode]}
        keyProps={mode === 3 ? 'orderId' : 'id'}
        params={{ ...(mode === 3 && unasked), ...params, ...owner, enterpriseId: enterpriseInfo.enterpriseId }}
        renderRow={row}
        emptyText="暂无数据"
        renderFooter={() => <View style={styles.room} />}
      />
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={adding[mode].label}
        onPress={adding[mode].open}
        style={styles.add}
      >
        <Picture name="iconAddOrange" size={px2dp(96)} />
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  modes: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(16), backgroundColor: Colors.fill1 },
  tabs: { flexDirection: 'row', alignItems: 'center', backgroundColor: Colors.fill1 },
  owners: { width: 'auto', flex: 2.4 },
  room: { height: px2dp(150) },
  // Keep the button above the list's own back-to-top button.
  add: { position: 'absolute', right: px2dp(24), bottom: px2dp(150) },
});
