import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { goTo, runCancellable, runDetached, type ScreenProps, tip, useDeviceResult } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { LinkableContract } from '@/business/contracts/apiTypes';
import {
  isMoreThanOneDayAgo,
  orderFieldGroups,
  saveWithUnitCheck,
  toSelectedRoadFields,
  useExpectedCost,
  useTransportOrderForm,
} from '@/business/freight';
import { BottomSubmitBar, GradientFoldTitle, QVHeader } from '@/common';
import { AddressModeSwitch } from '@/common/forms/AddressModeSwitch';

import {
  fillMissingCustomerData,
  type OrderForm,
  toOrderForm,
  validateOrderForm,
  withContract,
  withCustomer,
  withoutContract,
  withSource,
  withUpdatedCustomer,
} from './orderForm';
import { CargoSection } from './parts/CargoSection';
import { CustInfoSection } from './parts/CustInfoSection';
import { FreightSection } from './parts/FreightSection';
import { LinkedRecordsSection } from './parts/LinkedRecordsSection';
import { PlacesSection } from './parts/PlacesSection';
import { RoadSection } from './parts/RoadSection';
import { useRoadMatching } from './road';
import { createOrder, updateOrder } from './sendOrder';

const fieldGroups = [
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
  const [order, change, getLatest, rebaseOrShowConflict] = useTransportOrderForm(() =>
    toOrderForm(detail, type, addType),
  );
  const [isFilledFromSource, setIsFilledFromSource] = useState(type === 'add' && addType === 'source');
  const [usesMap, setUsesMap] = useState(false);
  /**
   * The contract that this form was filled in from. If the user removes it, only the places and goods that it filled in
   * are cleared. Undefined for a stored order, which does not say where its fields came from.
   */
  const [contract, setContract] = useState(
    type === 'add' && addType === 'contract' ? (detail as LinkableContract) : undefined,
  );
  const setFields = (fields: Partial<OrderForm>) => change((previous) => ({ ...previous, ...fields }));
  const { startSearch, waitForSearch, cancelSearch } = useRoadMatching(change);
  const { waitForEstimate } = useExpectedCost(order, (expectedCost) => setFields({ expectedCost }));

  /** Loads the customer's contacts if the order has none: a contract does not always include them. */
  async function addMissingContacts({ custId, businessName, businessMobile }: OrderForm) {
    if (!custId || businessName || businessMobile) return;
    const reply = await api.salesman.getOwner({ id: custId });
    const owner = reply.success && reply.data;
    if (owner) change((previous) => fillMissingCustomerData(previous, { ...owner, id: custId }));
  }
  useEffectOnce(() => {
    void addMissingContacts(order);
    if (!order.roadId) void startSearch(order);
  });

  useDeviceResult('custName', (customer) => void change((previous) => withCustomer(previous, customer)));
  useDeviceResult(
    'setOrderAndContractFollowerVOList',
    (customer) => void change((previous) => withUpdatedCustomer(previous, customer)),
  );
  // A search for a route line may finish while the user is selecting a line or its points on another page. So compare
  // the selection with the latest order (`previous`).
  useDeviceResult(
    'road',
    (road) => void change((previous) => ({ ...previous, ...toSelectedRoadFields(road, previous.roadId) })),
  );
  useDeviceResult(
    'roadPoint',
    (pointFields) =>
      void change((previous) => (pointFields.roadId === previous.roadId ? { ...previous, ...pointFields } : previous)),
  );
  useDeviceResult('associatedContract', (selectedContract) => {
    // Selecting the order's current contract again must not overwrite what the user has typed in the meantime.
    if (!selectedContract.contractNo || selectedContract.contractNo === order.contractNo) return;
    setContract(selectedContract);
    const changedOrder = change((previous) => withContract(previous, selectedContract));
    if (selectedContract.provinceFrom) void startSearch(changedOrder);
    // If the user stops waiting, the contacts are still added when they arrive.
    return runCancellable(() => runDetached(() => addMissingContacts(changedOrder)));
  });

  async function applySource(id: string) {
    const reply = await requireData(api.salesman.getSourceDetail(id));
    if (!reply.success) return tip(reply.msg);
    setIsFilledFromSource(true);
    await startSearch(change((previous) => withSource(previous, reply.data)));
  }
  async function submit() {
    const errorMessage = validateOrderForm(order);
    if (errorMessage) return tip(errorMessage);
    // Check a new order's dates again, because the form may have been open since yesterday. An order that is being
    // edited may already have started.
    const days = type === 'add' ? [order.orderStartTime, order.orderEndTime] : [];
    if (days.some((day) => isMoreThanOneDayAgo(`${day?.slice(0, 10)}T00:00:00`))) return tip('发货日期不能早于当前');
    await waitForSearch();
    await waitForEstimate(getLatest());
    const hiddenPriceField = 'freightCarownerPer';
    if (type === 'add') {
      return saveWithUnitCheck(
        { baseOrder: toOrderForm(detail, type, addType), editedOrder: getLatest(), hiddenPriceField },
        createOrder,
      );
    }
    const currentReply = await requireData(api.salesman.getContractOrderDetail({ orderId: order.orderId }));
    if (!currentReply.success) return tip(currentReply.msg);
    const currentOrder = toOrderForm(currentReply.data, type);
    const mergedOrder = rebaseOrShowConflict(currentOrder, fieldGroups);
    if (!mergedOrder) return cancelSearch();
    return saveWithUnitCheck({ baseOrder: currentOrder, editedOrder: mergedOrder, hiddenPriceField }, updateOrder);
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
        <LinkedRecordsSection
          order={order}
          onOpenContracts={() => goTo('OrderContract', { selectContractMap: order.contractNo ? order : {} })}
          onRemoveContract={() => change((previous) => withoutContract(previous, contract))}
          onRemoveSource={() => setFields({ sourceId: '', sourceCode: '' })}
        />
        <AddressModeSwitch curVersionCode={usesMap} changeVersion={() => setUsesMap(!usesMap)} />
        <PlacesSection
          places={order}
          owner={{ ownerId: order.custId, ownerType: order.custType, custName: order.custName }}
          routerFrom="AddOrEditOrder"
          usesMap={usesMap}
          isFromSource={isFilledFromSource && Boolean(order.sourceId)}
          onChange={(updatePlaces, needsRoadSearch) => {
            const changedOrder = change(updatePlaces);
            if (needsRoadSearch) void startSearch(changedOrder);
          }}
          onSourceSelect={applySource}
        />
        <RoadSection order={order} onChange={setFields} />
        <CargoSection order={order} onChange={setFields} />
        <FreightSection order={order} onChange={setFields} />
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(48) },
});
