import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, messageBox, msg, type ScreenProps, sendEvent, tip, useResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { QVHeader, QVSafeAreaView, withProgress } from '@/common';
import type { Customer } from '@/common/customers';
import { AddressModeSwitch } from '@/common/forms/AddressModeSwitch';
import { GradientFoldTitle } from '@/common/forms/FoldTitle';
import { BottomSubmitBar } from '@/common/freight';

import type { ContractRow } from './contracts';
import type { GoodsSource } from './goodsSource';
import {
  missingInOrder,
  type OrderForm,
  orderForm,
  sentOrder,
  withContract,
  withCustomer,
  withoutContract,
  withSource,
} from './orderForm';
import { CargoSection } from './parts/CargoSection';
import { CustInfoSection } from './parts/CustInfoSection';
import { FreightSection } from './parts/FreightSection';
import { LinksSection } from './parts/LinksSection';
import { PlacesSection } from './parts/PlacesSection';
import { RoadSection } from './parts/RoadSection';
import { useRoadMatching } from './road';
import { useRecord } from './useRecord';

/** The form has done its work: the way back must not lead to it, or the order would be sent twice. */
const leaveFor = (routeName: string, params = {}) => msg.emit('router: replace', { ...params, routeName });

function finish() {
  leaveFor('CarDispatchMain');
  sendEvent('refrashOrderList', 3);
}

function offerDispatch(orderId: string, orderMode?: number) {
  messageBox({
    title: '订单已创建成功',
    text: '可点击“立即派车”按钮进行调派车辆完成运输',
    okText: '立即派车',
    cancelText: '取消',
    isClickBg: false,
    okFn: () => leaveFor('ImmediateSendCar', { orderId, orderMode, routerFrom: 'CarDispatchMain' }),
    cancelFn: finish,
  });
}

async function create(order: OrderForm) {
  const reply = await withProgress('正在添加订单中...', () =>
    api.salesman.createOrder<{ id: string; state?: boolean }>(order),
  );
  if (!reply.success) return tip(reply.msg);
  sendEvent('refrashOrderList', 3);
  if (reply.data.state) return offerDispatch(reply.data.id, order.orderMode);
  tip('添加成功');
  finish();
}

async function update(order: OrderForm) {
  const reply = await withProgress('正在编辑订单中...', () => api.salesman.updateOrder(order));
  if (!reply.success) return tip(reply.msg);
  tip('编辑成功');
  finish();
}

/** A transport order is made or changed: for whom, from where to where, what, when, how and for how much. */
export function AddOrEditOrder({ route }: ScreenProps<'AddOrEditOrder'>) {
  // The pages that choose something for the form may return to it with params of their own.
  const [{ detail, type, addType }] = useState(route.params);
  const [order, change] = useRecord(() => orderForm(detail, type, addType));
  const [isFromSource, setIsFromSource] = useState(addType === 'source');
  const [byMap, setByMap] = useState(false);
  const set = (fields: Partial<OrderForm>) => change((now) => ({ ...now, ...fields }));
  const match = useRoadMatching(set);

  useEffect(() => {
    if (!order.roadId) void match(order);
    // Once: from then on each chosen place asks for it.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  useResult('custName', (customer) => void change((now) => withCustomer(now, customer as Customer)));
  useResult('setOrderAndContractFollowerVOList', (customer) => {
    const { businessName, businessMobile, followerVOList } = customer as Customer;
    set({ businessName, businessMobile, followerVOList });
  });
  useResult('associatedContract', (payload) => {
    const contract = payload as ContractRow;
    // Confirming what the order has already must not undo what was typed since.
    if (!contract.contractNo || contract.contractNo === order.contractNo) return;
    setIsFromSource(false);
    void match(change((now) => ({ ...withContract(now, contract), sourceId: '', sourceCode: '' })));
  });

  async function takeSource(row: object) {
    const reply = await api.salesman.getSourceDetail<GoodsSource>((row as GoodsSource).id);
    if (!reply.success) return tip(reply.msg);
    setIsFromSource(true);
    await match(change((now) => withSource(now, reply.data)));
  }
  function dropSource() {
    setIsFromSource(false);
    set({ sourceId: '', sourceCode: '' });
  }
  function submit() {
    const missing = missingInOrder(order);
    if (missing) return tip(missing);
    return type === 'add' ? create(sentOrder(order)) : update(sentOrder(order));
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={type === 'add' ? '新增订单' : '编辑订单'} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <GradientFoldTitle title="货主信息" />
        <CustInfoSection
          detail={order}
          clearCustName={() => change((now) => withCustomer(now, { id: '', name: '', followerVOList: [] }))}
        />
        <LinksSection
          order={order}
          onOpenContracts={() => goTo('OrderContract', { selectContractMap: order.contractNo ? order : {} })}
          onDropContract={() => change(withoutContract)}
          onDropSource={dropSource}
        />
        <AddressModeSwitch curVersionCode={byMap} changeVersion={() => setByMap(!byMap)} />
        <PlacesSection
          places={order}
          owner={{ ownerId: order.custId, ownerType: order.custType, custName: order.custName }}
          routerFrom="AddOrEditOrder"
          byMap={byMap}
          isFixed={isFromSource}
          onChange={(next, isMoved) => {
            const now = change(next);
            if (isMoved) void match(now);
          }}
          onOther={takeSource}
        />
        <RoadSection order={order} onChange={set} />
        <CargoSection order={order} onChange={set} />
        <FreightSection order={order} onChange={set} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(48) },
});
