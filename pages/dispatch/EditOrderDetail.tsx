/*
 * Loads a stored order, lets the user edit it and saves the edits on top of the order's current
 * server data. Selecting a place starts a road search that fills in the road fields, and the
 * form's contents feed a cost estimate. Saving waits for both, validates, fetches the order again
 * and merges the edits into that fresh copy before the update is sent. If no merged order comes
 * out, nothing is sent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { type ScreenProps, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import type { Customer } from '@/business/customers';
import {
  OrderAddressSection,
  orderFieldGroups,
  saveWithUnitCheck,
  toNumberedAddresses,
  toSelectedRoadFields,
  useAddressRoadSearch,
  useExpectedCost,
  useTransportOrderForm,
  withContactFields,
} from '@/business/freight';
import { BottomSubmitBar, Loaded, useServerData } from '@/common';

import { getChangesForCustomer, type OrderForm, validateOrderForm } from './orderForm';
import { openOrderList, type Order } from './orders';
import { OrderCustomerForm } from './parts/OrderCustomerForm';
import { OrderTerms } from './parts/OrderTerms';
import { RoadCostSection } from './parts/RoadCostSection';

/** The form for editing an open transport order. */
export function EditOrderDetail({ route }: ScreenProps<'EditOrderDetail'>) {
  const { orderId } = route.params;
  const result = useServerData(api.dispatch.getContactOrderDetail, { orderId });
  // `EditForm` mounts after the order has arrived, so its hooks can take their initial state from
  // it.
  return <Loaded result={result}>{(order) => <EditForm storedOrder={order} />}</Loaded>;
}

/**
 * A missing address list becomes an empty array, so code that uses the form needs no null checks
 * for it.
 */
const toOrderForm = (order: Order): OrderForm => ({
  ...order,
  loadAddress: order.loadAddress?.map(withContactFields) ?? [],
  unLoadAddress: order.unLoadAddress?.map(withContactFields) ?? [],
});

async function updateOrder(order: OrderForm) {
  // The numbered addresses are spread last, so they win over the form's own lists.
  const reply = await api.dispatch.updateContactOrder({ ...order, ...toNumberedAddresses(order) });
  // A refused update shows the server's message and leaves the form open with its edits; the event
  // and the move to the order list follow success only.
  if (!reply.success) return tip(reply.msg);
  tip('编辑成功');
  sendDeviceEvent('refrashTransportList', 3);
  openOrderList();
}

function EditForm({ storedOrder }: { storedOrder: Order }) {
  const [order, setOrder, getLatest, rebaseOrShowConflict] = useTransportOrderForm(() => toOrderForm(storedOrder), {
    keepsRoad: true,
  });
  // Merges into the latest form and not into the `order` of this render, so two changes in a row
  // both survive.
  const change = (fields: Partial<OrderForm>) => setOrder((previous) => ({ ...previous, ...fields }));
  // Mileage and oil consumption are taken over only when the search finds a road other than the
  // form's, so values that the user corrected survive a search that returns the same road. A
  // missing id counts as an empty string. The axis number is cleared only when one road replaces
  // another: going from road 'A' to 'B' clears it, going from no road to 'B' keeps it.
  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch<OrderForm>(
    ({ mileage, oilConsumption, ...roadFields }, orderAtSearchStart) =>
      setOrder(
        (previous) => ({
          ...previous,
          ...roadFields,
          ...(roadFields.roadId !== (previous.roadId ?? '') && { mileage, oilConsumption }),
          ...(previous.roadId && roadFields.roadId !== previous.roadId && { axisNumber: '' }),
        }),
        orderAtSearchStart,
      ),
  );
  // An order that was stored without a road gets a search on opening; a stored road is left as it
  // is.
  useEffectOnce(() => {
    if (!order.roadId) void startSearch(order);
  });
  const { waitForEstimate } = useExpectedCost(order, (expectedCost) => change({ expectedCost }));

  // The changes are worked out from the stored order, not the edited one, so customers tried in
  // between do not affect the result. Clearing the customer takes the same path with an empty
  // object.
  const selectCustomer = (customer: Customer) => change(getChangesForCustomer(storedOrder, customer));
  useDeviceResult('custName', selectCustomer);
  // Unlike the search above, a road picked by hand also clears the axis number when the form had
  // no road before. Picking the same road again keeps it.
  useDeviceResult('road', (road) =>
    setOrder((previous) => ({
      ...previous,
      ...toSelectedRoadFields(road, previous.roadId),
      ...(road.id !== previous.roadId && { axisNumber: '' }),
    })),
  );

  async function save() {
    // The search must finish before the estimate, because it can change the road fields.
    // `getLatest` is called anew after each wait, as the `order` captured by this function may be
    // out of date by then.
    await waitForSearch();
    await waitForEstimate(getLatest());
    const errorMessage = validateOrderForm(getLatest());
    if (errorMessage) return tip(errorMessage);
    // The order may have changed on the server since the form was opened, so the edits are merged
    // into its present state and not into `storedOrder`.
    const currentReply = await requireData(api.dispatch.getContactOrderDetail({ orderId: storedOrder.orderId }));
    if (!currentReply.success) return tip(currentReply.msg);
    // Uses the same conversion as the form's initial value, so that the versions being merged have
    // the same shape.
    const currentOrder = toOrderForm(currentReply.data);
    const mergedOrder = rebaseOrShowConflict(currentOrder, orderFieldGroups);
    if (!mergedOrder) return cancelSearch();
    return saveWithUnitCheck(
      { baseOrder: currentOrder, editedOrder: mergedOrder, hiddenPriceField: 'freightDriverPer' },
      updateOrder,
    );
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <OrderAddressSection
          addresses={order}
          customer={{ id: order.custId, name: order.custName }}
          onChange={setOrder}
          onPlaceSelect={() => startSearch(getLatest())}
        />
        <OrderTerms order={order} onChange={change} />
        <OrderCustomerForm detail={order} onChange={change} onClear={() => selectCustomer({})} />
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
