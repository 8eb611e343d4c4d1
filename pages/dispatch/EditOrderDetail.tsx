import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { type ScreenProps, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import {
  numberAddresses,
  OrderAddressSection,
  orderFieldGroups,
  saveWithUnitCheck,
  selectedRoadFields,
  useAddressRoadSearch,
  useExpectedCost,
  useTransportOrderForm,
  withLinkMan,
} from '@/business/freight';
import { BottomSubmitBar, Loaded, useServerData } from '@/common';

import { customerFields, missingInOrder, type OrderForm } from './editing';
import { openOrders } from './orders';
import { OrderCustomerForm } from './parts/OrderCustomerForm';
import { OrderTerms } from './parts/OrderTerms';
import { RoadCostSection } from './parts/RoadCostSection';

/** The form for editing an open transport order. */
export function EditOrderDetail({ route }: ScreenProps<'EditOrderDetail'>) {
  const { orderId } = route.params;
  const answer = useServerData(() => api.dispatch.getContactOrderDetail<OrderForm>({ orderId }), orderId);
  return <Loaded result={answer}>{(order) => <EditForm first={order} />}</Loaded>;
}

const formOf = (order: OrderForm): OrderForm => ({
  ...order,
  loadAddress: order.loadAddress?.map(withLinkMan) ?? [],
  unLoadAddress: order.unLoadAddress?.map(withLinkMan) ?? [],
});

async function send(order: OrderForm) {
  const reply = await api.dispatch.updateContactOrder({ ...order, ...numberAddresses(order) });
  if (!reply.success) return tip(reply.msg);
  tip('编辑成功');
  sendDeviceEvent('refrashTransportList', 3);
  openOrders();
}

function EditForm({ first }: { first: OrderForm }) {
  const [order, setOrder, newest, rebaseOrTell] = useTransportOrderForm(() => formOf(first), { keepsRoad: true });
  const change = (fields: Partial<OrderForm>) => setOrder((previous) => ({ ...previous, ...fields }));
  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch<OrderForm>(
    ({ mileage, oilConsumption, ...line }, sought) =>
      setOrder(
        (previous) => ({
          ...previous,
          ...line,
          ...(line.roadId !== (previous.roadId ?? '') && { mileage, oilConsumption }),
          ...(previous.roadId && line.roadId !== previous.roadId && { axisNumber: '' }),
        }),
        sought,
      ),
  );
  useEffectOnce(() => {
    if (!order.roadId) void startSearch(order);
  });
  const { waitForEstimate } = useExpectedCost(order, (expectedCost) => change({ expectedCost }));

  const chooseCustomer = (customer: Customer) => change(customerFields(first, customer));
  useDeviceResult('custName', chooseCustomer);
  useDeviceResult('road', (road) =>
    setOrder((previous) => ({
      ...previous,
      ...selectedRoadFields(road, previous.roadId),
      ...(road.id !== previous.roadId && { axisNumber: '' }),
    })),
  );

  async function save() {
    await waitForSearch();
    await waitForEstimate(newest());
    const missing = missingInOrder(newest());
    if (missing) return tip(missing);
    const present = await requireData(api.dispatch.getContactOrderDetail<OrderForm>({ orderId: first.orderId }));
    if (!present.success) return tip(present.msg);
    const now = formOf(present.data);
    const whole = rebaseOrTell(now, orderFieldGroups);
    if (!whole) return cancelSearch();
    return saveWithUnitCheck({ currentOrder: now, editedOrder: whole, hiddenPrice: 'freightDriverPer' }, send);
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <OrderAddressSection
          addresses={order}
          customer={{ id: order.custId, name: order.custName }}
          onChange={setOrder}
          onPlaceSelect={() => startSearch(newest())}
        />
        <OrderTerms order={order} onChange={change} />
        <OrderCustomerForm detail={order} onChange={change} onClear={() => chooseCustomer({})} />
        <RoadCostSection order={order} onChange={change} />
      </ScrollView>
      <BottomSubmitBar title="保存" onSubmit={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(48), gap: px2dp(20) },
});
