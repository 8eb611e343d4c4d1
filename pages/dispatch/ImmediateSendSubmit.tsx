/*
 * Collects the last details of a dispatch and submits them. The order is loaded first, because the
 * form takes its first values from it. On confirmation the form becomes a request or an error
 * message; a request goes to the platform's check and then, unchanged, to the creation call. Route
 * parameter `cur` decides between the batch and the single-vehicle calls, and also which fields
 * can be edited.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { OilStandardSection } from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';
import {
  BottomSubmitBar,
  Loaded,
  RecordHeading,
  showFailure,
  useServerData,
  useUnitLabelGetter,
  withProgress,
} from '@/common';

import type { DispatchRequest } from './apiTypes';
import {
  createDispatchForm,
  type DispatchFormValues,
  type DispatchParams,
  isRigidTruck,
  maxDrivers,
  toDispatchRequestOrError,
} from './dispatchForm';
import { describeOrder, openOrderList, type Order } from './orders';
import { CarDrivers } from './parts/CarDrivers';
import { CouplingSection } from './parts/CouplingSection';
import { DispatchFields } from './parts/DispatchFields';
import { RemarkField } from './parts/RemarkField';

/** The last step of a dispatch: drivers, loading time, quantity and fuel consumption standard. */
export function ImmediateSendSubmit({ route }: ScreenProps<'ImmediateSendSubmit'>) {
  const { orderId } = route.params;
  const result = useServerData(api.dispatch.getContactOrderDetail, { orderId });
  return <Loaded result={result}>{(order) => <DispatchForm params={route.params} order={order} />}</Loaded>;
}

/** Asks the platform whether the vehicles can be dispatched. If so, creates the waybills. */
async function createWaybills(request: DispatchRequest, isBatch: boolean, openWaybills: () => unknown) {
  const { dispatch, supply } = api;
  const check = isBatch ? supply.batchCheck : dispatch.checkTransportOrder;
  const create = isBatch ? supply.createBatch : dispatch.createTransportOrder;
  // The check must succeed before anything is created. If it is refused, the platform's message is
  // shown and the function ends without navigating, so the user can correct the form and confirm
  // again.
  const checkReply = await check(request);
  if (!checkReply.success) return tip(checkReply.msg);
  const creationReply = await create(request);
  // A failed creation is not proof that nothing was created: the request may have arrived although
  // its reply got lost. That is why this failure comes with a warning and a way to open the
  // waybills, unlike a failed check.
  if (!creationReply.success) return showFailure(creationReply, openWaybills, tip, '运单可能已经生成');
  tip('派单成功');
  sendDeviceEvent('refrashOrderList');
  openOrderList();
}

function DispatchForm({ params, order }: { params: DispatchParams; order: Order }) {
  // The initializer runs only on the first render, so a later change of `order` does not overwrite
  // what the user has entered.
  const [form, setForm] = useState(() => createDispatchForm(params, order));
  const getUnitLabel = useUnitLabelGetter();
  const isBatch = params.cur === 1;
  // Merges into the latest state rather than the rendered one, so two changes to different fields
  // before the next render both survive.
  const change = (fields: Partial<DispatchFormValues>) => setForm((previous) => ({ ...previous, ...fields }));

  // The limit applies only to adding, so a driver can still be removed when two are selected. With
  // d1 and d2 selected, tapping d3 is refused; tapping d1 leaves d2, and then d3 can be added.
  // Every vehicle has an entry here, even without drivers, because `createDispatchForm` makes one
  // for each.
  function toggleDriver(carId: string, driverId: string) {
    const selectedIds = form.driverIdsByCarId[carId];
    const isSelected = selectedIds.includes(driverId);
    if (!isSelected && selectedIds.length >= maxDrivers) return tip('最多只能选两个司机');
    const newIds = isSelected ? selectedIds.filter((id) => id !== driverId) : [...selectedIds, driverId];
    change({ driverIdsByCarId: { ...form.driverIdsByCarId, [carId]: newIds } });
  }
  function changeMode(usesDropAndHook: boolean) {
    // Looking at the first vehicle is enough, because this handler is passed on only when a single
    // vehicle is dispatched.
    if (usesDropAndHook && isRigidTruck(params.checkListClick[0])) return tip('整车不能改为甩挂模式');
    change({ orderMode: usesDropAndHook ? 2 : 1 });
  }
  async function confirm() {
    const request = toDispatchRequestOrError(params, order, form);
    // A string is an error message, so nothing has been sent yet and the form stays as it is.
    if (typeof request === 'string') return tip(request);
    // This `cur` belongs to the waybill page and is 1 for single vehicles too. It is unrelated to
    // `isBatch`.
    const waybillsParams = { orderId: params.orderId, cur: 1, routerFrom: 'ImmediateSendSubmit' } as const;
    await withProgress('提交中...', () =>
      createWaybills(request, isBatch, () => pushPage('DispatchOrderDetailAndWaybill', waybillsParams)),
    );
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <RecordHeading title={order.custName} details={describeOrder(order, getUnitLabel)} style={styles.block} />
        {params.checkListClick.map((car) => (
          <CarDrivers
            key={car.id}
            car={car}
            selectedIds={form.driverIdsByCarId[car.id]}
            onTap={(id) => toggleDriver(car.id, id)}
          />
        ))}
        <View style={styles.block}>
          <DispatchFields
            form={form}
            unit={getUnitLabel(order.weightUnit)}
            onChange={change}
            onModeChange={isBatch ? undefined : changeMode}
          />
        </View>
        {isDropAndHook(form) && !isBatch ? <CouplingSection order={order} form={form} onChange={change} /> : null}
        <View style={styles.block}>
          <OilStandardSection
            value={form.oil}
            onChange={(update) => setForm((previous) => ({ ...previous, oil: update(previous.oil) }))}
          />
        </View>
        <View style={styles.block}>
          <RemarkField value={form.remark} onChange={(remark) => change({ remark })} maxLength={50} />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确认" onSubmit={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24), paddingBottom: px2dp(48), gap: px2dp(20) },
  block: { borderRadius: px2dp(16), overflow: 'hidden', backgroundColor: Colors.fill1 },
});
