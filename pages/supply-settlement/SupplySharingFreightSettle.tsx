import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Button, Check, type ListHandle, Text } from '@/common';

import { FreightCard } from './parts/FreightCard';
import { everything, SettlementList } from './parts/SettlementList';
import { companiesOf, useSide, type WaybillCost } from './settlements';

const source = {
  url: 'supply-app-api/api/v1/legal/contractOrder/queryWaybillFreight',
  methods: 'GET',
  dataPropsName: 'data.waybillAppVOList.list',
} as const;
const waitsForPayment = 1;

/** A publisher marks the waybills whose freight he pays now. */
export const SupplySharingFreightSettle = observer(function SupplySharingFreightSettle({
  route,
}: ScreenProps<'SupplySharingFreightSettle'>) {
  const side = useSide(route.params.routerFrom);
  const { enterpriseInfo, userBaseInfo } = useStore().userStore;
  const { enterpriseId } = enterpriseInfo;
  const list = useRef<ListHandle<WaybillCost>>(null);
  const [{ party, ...dates }, setWanted] = useState(everything);
  const [loaded, setLoaded] = useState<string[]>([]);
  const [marked, setMarked] = useState<string[]>([]);
  // Only what is in the list can be paid; what has left it is not paid unseen.
  const waybillIds = loaded.filter((id) => marked.includes(id));
  const isAll = loaded.length > 0 && waybillIds.length === loaded.length;
  const mark = (id: string) => (isMarked: boolean) =>
    setMarked((all) => (isMarked ? [...all, id] : all.filter((one) => one !== id)));
  const markAll = (all: boolean) => setMarked(all ? loaded : []);

  async function apply() {
    if (!waybillIds.length) return tip('请选择要结算的运单');
    const reply = await api.supply.applySettlement<{ freightTotal: number | string }>({
      waybillIds,
      enterpriseId,
      enterprisePay: enterpriseId,
      userId: userBaseInfo.userId,
      appCode: config.terminalCode,
      authCode: config.authCode,
    });
    if (!reply.success) return tip(reply.msg);
    goTo('SupplySharingSettleConfirm', { waybillIds, freightTotal: reply.data.freightTotal });
  }
  if (!enterpriseId) return null;
  return (
    <View style={styles.page}>
      <SettlementList<WaybillCost, { totalFreightMoney?: number | string }>
        ref={list}
        source={source}
        params={{ freightState: waitsForPayment, ...dates, ...companiesOf(side, enterpriseId, party) }}
        title="总运费（元）"
        totalOf={({ totalFreightMoney }) => totalFreightMoney}
        dateTitle="完成时间"
        partyTitle="承运方"
        side={side}
        onFilter={(wanted) => {
          setMarked([]);
          setWanted(wanted);
        }}
        onRefresh={() => setMarked([])}
        onRows={() => setLoaded((list.current?.state.dataSource ?? []).map(({ waybillId }) => waybillId))}
        renderRow={(waybill) => (
          <View style={styles.row}>
            <Check checked={marked.includes(waybill.waybillId)} onCheck={mark(waybill.waybillId)} />
            <FreightCard waybill={waybill} side="Publish" style={styles.card} />
          </View>
        )}
      />
      <View style={styles.bar}>
        <Check checked={isAll} onCheck={markAll} />
        <Text onPress={() => markAll(!isAll)} style={styles.all}>
          全选
        </Text>
        <Button.Submit text="结算确认" onClick={apply} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px2dp(24) },
  card: { flex: 1, marginLeft: px2dp(16) },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  all: { flex: 1, marginLeft: px2dp(12), fontSize: px2dp(28), color: Colors.text5 },
  button: { width: px2dp(280), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
