import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { goTo, runCancellable, runDetached, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import {
  isBeforeToday,
  orderFieldGroups,
  saveWithUnitCheck,
  selectedRoadFields,
  useExpectedCost,
  useTransportOrderForm,
} from '@/business/freight';
import { BottomSubmitBar, GradientFoldTitle, QVHeader } from '@/common';
import { AddressModeSwitch } from '@/common/forms/AddressModeSwitch';

import type { ContractRow } from './contracts';
import type { GoodsSource } from './goodsSource';
import type { Order } from './order';
import {
  missingInOrder,
  type OrderForm,
  orderForm,
  withContacts,
  withContract,
  withCustomer,
  withMissingContacts,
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
import { createOrder, updateOrder } from './sendOrder';

const groups = [
  ...orderFieldGroups,
  ['oilCardAmountType', 'oilCardMoney'],
  ['contractNo', 'contractName'],
  ['sourceId', 'sourceCode'],
] as const;

/**
 * The form for creating or editing a transport order: customer, places, route line, cargo, dates, vehicles and prices.
 */
export function AddOrEditOrder({ route }: ScreenProps<'AddOrEditOrder'>) {
  const { detail, type, addType } = route.params;
  const [order, change, newest, rebaseOrTell] = useTransportOrderForm(() => orderForm(detail, type, addType));
  const [isFromSource, setIsFromSource] = useState(type === 'add' && addType === 'source');
  const [byMap, setByMap] = useState(false);
  /**
   * The contract that this form was filled in from. If the user removes it, only the places and goods that it filled in
   * are cleared. Undefined for a stored order, which does not say where its fields came from.
   */
  const [contract, setContract] = useState(
    type === 'add' && addType === 'contract' ? (detail as ContractRow) : undefined,
  );
  const set = (fields: Partial<OrderForm>) => change((previous) => ({ ...previous, ...fields }));
  const { startSearch, waitForSearch, cancelSearch } = useRoadMatching(change);
  const { waitForEstimate } = useExpectedCost(order, (expectedCost) => set({ expectedCost }));

  /** Loads the customer's contacts if the order has none: a contract does not always include them. */
  async function addContacts({ custId, businessName, businessMobile }: OrderForm) {
    if (!custId || businessName || businessMobile) return;
    const reply = await api.salesman.getOwner<Customer | null>({ id: custId });
    const owner = reply.success && reply.data;
    if (owner) change((previous) => withMissingContacts(previous, { ...owner, id: custId }));
  }
  useEffectOnce(() => {
    void addContacts(order);
    if (!order.roadId) void startSearch(order);
  });

  useDeviceResult('custName', (customer) => void change((previous) => withCustomer(previous, customer)));
  useDeviceResult(
    'setOrderAndContractFollowerVOList',
    (customer) => void change((previous) => withContacts(previous, customer)),
  );
  // A search for a route line may finish while the user is selecting a line or its points on another page. So compare
  // the selection with the latest order (`now`).
  useDeviceResult(
    'road',
    (road) => void change((previous) => ({ ...previous, ...selectedRoadFields(road, previous.roadId) })),
  );
  useDeviceResult(
    'roadPoint',
    (point) => void change((previous) => (point.roadId === previous.roadId ? { ...previous, ...point } : previous)),
  );
  useDeviceResult('associatedContract', (picked) => {
    // Selecting the order's current contract again must not overwrite what the user has typed in the meantime.
    if (!picked.contractNo || picked.contractNo === order.contractNo) return;
    setContract(picked);
    const next = change((previous) => withContract(previous, picked));
    if (picked.provinceFrom) void startSearch(next);
    // If the user stops waiting, the contacts are still added when they arrive.
    return runCancellable(() => runDetached(() => addContacts(next)));
  });

  async function takeSource(id: string) {
    const reply = await requireData(api.salesman.getSourceDetail<GoodsSource>(id));
    if (!reply.success) return tip(reply.msg);
    setIsFromSource(true);
    await startSearch(change((previous) => withSource(previous, reply.data)));
  }
  async function submit() {
    const missing = missingInOrder(order);
    if (missing) return tip(missing);
    // Check a new order's dates again, because the form may have been open since yesterday. An order that is being
    // edited may already have started.
    const days = type === 'add' ? [order.orderStartTime, order.orderEndTime] : [];
    if (days.some((day) => isBeforeToday(`${day?.slice(0, 10)}T00:00:00`))) return tip('发货日期不能早于当前');
    await waitForSearch();
    await waitForEstimate(newest());
    const hidden = 'freightCarownerPer';
    if (type === 'add') {
      return saveWithUnitCheck(
        { currentOrder: orderForm(detail, type, addType), editedOrder: newest(), hiddenPrice: hidden },
        createOrder,
      );
    }
    const present = await requireData(api.salesman.getContractOrderDetail<Order>({ orderId: order.orderId }));
    if (!present.success) return tip(present.msg);
    const now = orderForm(present.data, type);
    const whole = rebaseOrTell(now, groups);
    if (!whole) return cancelSearch();
    return saveWithUnitCheck({ currentOrder: now, editedOrder: whole, hiddenPrice: hidden }, updateOrder);
  }

  return (
    <View style={styles.page}>
      <QVHeader title={type === 'add' ? '新增订单' : '编辑订单'} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <GradientFoldTitle title="货主信息" />
        <CustInfoSection
          detail={order}
          clearCustName={() => change((previous) => withCustomer(previous, { id: '', name: '', followerVOList: [] }))}
        />
        <LinksSection
          order={order}
          onOpenContracts={() => goTo('OrderContract', { selectContractMap: order.contractNo ? order : {} })}
          onDropContract={() => change((previous) => withoutContract(previous, contract))}
          onDropSource={() => set({ sourceId: '', sourceCode: '' })}
        />
        <AddressModeSwitch curVersionCode={byMap} changeVersion={() => setByMap(!byMap)} />
        <PlacesSection
          places={order}
          owner={{ ownerId: order.custId, ownerType: order.custType, custName: order.custName }}
          routerFrom="AddOrEditOrder"
          byMap={byMap}
          isFixed={isFromSource && Boolean(order.sourceId)}
          onChange={(next, isMoved) => {
            const now = change(next);
            if (isMoved) void startSearch(now);
          }}
          onSource={takeSource}
        />
        <RoadSection order={order} onChange={set} />
        <CargoSection order={order} onChange={set} />
        <FreightSection order={order} onChange={set} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(48) },
});
