import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Check, EnterpriseGate, type ListHandle, Text, Touchable } from '@/common';
import { removeDuplicates } from '@/common/lists/removeDuplicates';

import { companiesOf, type Side, type WaybillCost } from '../settlements';

import { everything, type ListFrame, SettlementList } from './SettlementList';
import type { CostSource } from './WaybillCostPage';

type MarkedWaybillsPageProps = CostSource & {
  side: Side;
  /** Renders the page's own filter around the list. */
  renderFrame?: (frame: ListFrame) => ReactNode;
  renderCard: (waybill: WaybillCost) => ReactNode;
  /** Renders the footer for the selected waybills, such as a button to pay for them. */
  renderFoot: (marked: WaybillCost[]) => ReactNode;
};
const waitsForPayment = 1;

/**
 * The waybills of a publisher or carrier that still have to be paid. The user selects them one by one or all at once.
 */
export const MarkedWaybillsPage = observer(function MarkedWaybillsPage({ side, ...page }: MarkedWaybillsPageProps) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const list = useRef<ListHandle<WaybillCost>>(null);
  const [{ party, ...dates }, setWanted] = useState(everything);
  const [loaded, setLoaded] = useState<WaybillCost[]>([]);
  const rowsNow = () => list.current?.state.dataSource ?? [];
  const [marks, setMarks] = useState<string[]>([]);
  // Only waybills in the list can be paid. If a selected waybill is no longer in the list, it must not be paid without
  // the user seeing it.
  const marked = loaded.filter(({ waybillId }) => marks.includes(waybillId));
  const isAll = loaded.length > 0 && marked.length === loaded.length;
  const mark = (id: string) => (isMarked: boolean) =>
    setMarks((previous) => (isMarked ? [...previous, id] : previous.filter((item) => item !== id)));
  // Don't use `loaded`: while the rows of a new filter are loading, it still contains the previous ones, which are no
  // longer visible.
  const markAll = (all: boolean) => setMarks(all ? rowsNow().map(({ waybillId }) => waybillId) : []);

  if (!enterpriseId) return <EnterpriseGate />;
  return (
    <View style={styles.page}>
      <SettlementList
        ref={list}
        source={{ ...page.list, waitForAllRows: true }}
        params={{ [page.stateField]: waitsForPayment, ...dates, ...companiesOf(side, enterpriseId, party) }}
        title={page.title}
        totalOf={page.totalOf}
        dateTitle="完成时间"
        partyTitle="承运方"
        side={side}
        renderFrame={page.renderFrame}
        onFilter={(wanted) => {
          setMarks([]);
          setWanted(wanted);
        }}
        onRefresh={() => setMarks([])}
        onLoadEnd={() => setLoaded(removeDuplicates(rowsNow(), ({ waybillId }) => waybillId))}
        renderRow={(waybill: WaybillCost) => {
          const isMarked = marks.includes(waybill.waybillId);
          const change = mark(waybill.waybillId);
          return (
            <Touchable onPress={() => change(!isMarked)} style={styles.row}>
              <Check checked={isMarked} onCheck={change} />
              <View style={styles.card}>{page.renderCard(waybill)}</View>
            </Touchable>
          );
        }}
      />
      <View style={styles.bar}>
        <Check label="全选" checked={isAll} onCheck={markAll} />
        <Text onPress={() => markAll(!isAll)} style={styles.all}>
          全选
        </Text>
        {page.renderFoot(marked)}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px2dp(24) },
  card: { flex: 1, marginLeft: -px2dp(20) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(120),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  all: { flex: 1, marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.text5 },
});
