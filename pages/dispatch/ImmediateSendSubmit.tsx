import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { pushPage, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { OilStandardSection } from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';
import { BottomSubmitBar, Loaded, showFailure, useServerData, useUnitLabel, withProgress } from '@/common';

import { openOrders, type Order } from './orders';
import { CarDrivers } from './parts/CarDrivers';
import { CouplingSection } from './parts/CouplingSection';
import { RemarkField } from './parts/RemarkField';
import { SendFields } from './parts/SendFields';
import { firstForm, isWhole, mostDrivers, requestOf, type SendForm, type Sent } from './sending';

/** The last step of a dispatch: drivers, loading time, quantity and fuel consumption standard. */
export function ImmediateSendSubmit({ route }: ScreenProps<'ImmediateSendSubmit'>) {
  const { orderId } = route.params;
  const answer = useServerData(() => api.dispatch.getContactOrderDetail<Order>({ orderId }), orderId);
  return <Loaded result={answer}>{(order) => <SendingForm sent={route.params} order={order} />}</Loaded>;
}

/** Asks the platform whether the vehicles can be dispatched. If so, creates the waybills. */
async function send(request: object, isBatch: boolean, seeWaybills: () => unknown) {
  const { dispatch, supply } = api;
  const check = isBatch ? supply.batchCheck : dispatch.checkTransportOrder;
  const create = isBatch ? supply.createBatch : dispatch.createTransportOrder;
  const checked = await check(request);
  if (!checked.success) return tip(checked.msg);
  const created = await create(request);
  if (!created.success) return showFailure(created, seeWaybills, tip, '运单可能已经生成');
  tip('派单成功');
  sendDeviceEvent('refrashOrderList');
  openOrders();
}

function SendingForm({ sent, order }: { sent: Sent; order: Order }) {
  const [form, setForm] = useState(() => firstForm(sent, order));
  const unitLabel = useUnitLabel();
  const isBatch = sent.cur === 1;
  const change = (fields: Partial<SendForm>) => setForm((previous) => ({ ...previous, ...fields }));

  function tapDriver(carId: string, driverId: string) {
    const chosen = form.drivers[carId];
    const isChosen = chosen.includes(driverId);
    if (!isChosen && chosen.length >= mostDrivers) return tip('最多只能选两个司机');
    const drivers = isChosen ? chosen.filter((id) => id !== driverId) : [...chosen, driverId];
    change({ drivers: { ...form.drivers, [carId]: drivers } });
  }
  function setHooked(isHooked: boolean) {
    if (isHooked && isWhole(sent.checkListClick[0])) return tip('整车不能改为甩挂模式');
    change({ orderMode: isHooked ? 2 : 1 });
  }
  async function confirm() {
    const request = requestOf(sent, order, form);
    if (typeof request === 'string') return tip(request);
    const waybills = { orderId: sent.orderId, cur: 1, routerFrom: 'ImmediateSendSubmit' } as const;
    await withProgress('提交中...', () =>
      send(request, isBatch, () => pushPage('DispatchOrderDetailAndWaybill', waybills)),
    );
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {sent.checkListClick.map((car) => (
          <CarDrivers key={car.id} car={car} chosen={form.drivers[car.id]} onTap={(id) => tapDriver(car.id, id)} />
        ))}
        <View style={styles.block}>
          <SendFields
            form={form}
            unit={unitLabel(order.weightUnit)}
            onChange={change}
            onMode={isBatch ? undefined : setHooked}
          />
        </View>
        {isDropAndHook(form) && !isBatch ? <CouplingSection order={order} form={form} onChange={change} /> : null}
        <View style={styles.block}>
          <OilStandardSection
            value={form.oil}
            onChange={(next) => setForm((previous) => ({ ...previous, oil: next(previous.oil) }))}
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
