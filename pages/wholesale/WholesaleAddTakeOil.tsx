/*
 * Collects a request to pick up part of an order's fuel and sends it to the platform. The page
 * loads the order by the id in its route and hands it to the form, together with the list row that
 * the user came from. The vehicle arrives from the vehicle list as a device result, the time from
 * a native date picker and the remark from a dialog, and all of them end up in the form's state.
 * Submitting checks that state against the order first, then sends it, and on success reloads the
 * order lists and closes the page.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goBack, goTo, pushPage, type ScreenProps, tip, useDeviceEvent, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import {
  _,
  BottomSubmitBar,
  FormInput,
  FormSelect,
  LabelRows,
  Loaded,
  showFailure,
  StatRow,
  Text,
  useServerData,
} from '@/common';

import { TakeRemarkDialog } from './parts/TakeRemarkDialog';
import { reloadOrderLists } from './payment';
import { needsCar, toPickupRequest, validatePickup } from './pickups';
import { formatAddress, formatTons, type ListedOrder, type SaleOrder, withFallbackNames } from './sales';
import type { WholesaleCar } from './vehicles';

/**
 * Brand and oil are joined after empty parts are dropped, so a missing brand leaves just the oil's
 * name, without a leading dash. The optional chaining lets the card render even when the order has
 * no oil type or delivery type.
 */
const OrderCard = ({ order }: { order: SaleOrder }) => (
  <View style={[styles.card, styles.order]}>
    <Text style={styles.depot}>{order.depotName}</Text>
    <Text style={styles.oil}>{[order.brandName, order.oilType?.name].filter(Boolean).join('-')}</Text>
    <StatRow
      labelsFirst
      stats={[
        ['购油数量', formatTons(order.saleCount)],
        ['可提油量', <Text style={styles.remaining}>{formatTons(order.canTakeCount)}</Text>],
      ]}
    />
    <LabelRows
      rows={[
        ['客户经理', order.managerName],
        ['客户经理电话', order.managerMobile],
        ['配送方式', order.takeType?.name],
        ['配送地址', formatAddress(order)],
      ]}
    />
  </View>
);

/**
 * The fallback names from `item` are merged in for the card alone. Validation, the vehicle check
 * and the request all work on the order as it was loaded.
 */
function PickupForm({ order, item }: { order: SaleOrder; item: ListedOrder }) {
  // Stays text while the user types. The input passes each change through `clearNoNum`, and
  // `toPickupRequest` receives the text as it is.
  const [takeCount, setTakeCount] = useState('');
  const [takeTime, setTakeTime] = useState('');
  const [car, setCar] = useState<WholesaleCar>();
  const [remark, setRemark] = useState('');
  const [remarkVisible, setRemarkVisible] = useState(false);
  // One function both opens the dialog from the remark row and closes it from inside. It flips the
  // value of the current render, so two calls within one render set the same value and do not
  // cancel each other out.
  const toggleRemarkSheet = () => setRemarkVisible(!remarkVisible);
  useDeviceResult('getWholesaleCar', setCar);
  // The chosen vehicle can be edited in the vehicle list after it was picked. A matching id
  // replaces the copy held here, so the row shows the new plate number; changes to other vehicles
  // are ignored. The id is written back explicitly because `submit` takes `carId` from this copy.
  useDeviceEvent('refrashWhoCarList', (savedCar) => {
    if (car && savedCar.id === car.id) setCar({ ...savedCar, id: car.id });
  });

  // Opens the picker at the time chosen earlier, or at the present moment the first time. The
  // picker and dayjs spell the same pattern differently (`yyyy-MM-dd` and `YYYY-MM-DD`), so the
  // two strings must not be swapped.
  async function selectTime() {
    const selectedTime = await DataModule.selectDate({
      format: 'yyyy-MM-dd HH:mm:ss',
      title: '选取日期',
      themeColor: Colors.primary4,
      showFocusDateInfo: 0,
      defaultTime: takeTime || dayjs().format('YYYY-MM-DD HH:mm:ss'),
    });
    // An empty result leaves the earlier choice in place.
    if (selectedTime) setTakeTime(selectedTime);
  }
  // `carId` is undefined while no vehicle is chosen. `validatePickup` gets the order as well as
  // the form, so it can judge the input against that order before anything is sent.
  async function submit() {
    const form = { takeCount, takeTime, carId: car?.id };
    const errorMessage = validatePickup(form, order);
    if (errorMessage) return tip(errorMessage);
    const reply = await api.wholesale.addTake(toPickupRequest(form, remark, order));
    const openRecords = () => pushPage('WholesaleOilExtractionRecord');
    // A reply without success does not prove that nothing was stored. The failure handler
    // therefore gets a way to open the pickup records and a text saying that the request may
    // already have been submitted. The return keeps `goBack` from running, so the input is not
    // lost here.
    if (!reply.success) return showFailure(reply, openRecords, tip, '提油申请可能已经提交');
    tip('提交成功');
    reloadOrderLists();
    goBack();
  }

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <OrderCard order={withFallbackNames(order, item)} />
        <View style={styles.card}>
          <FormInput
            label="提油量"
            required
            keyboardType="decimal-pad"
            maxLength={10}
            placeholder="必填，请输入数量"
            unit="吨"
            value={takeCount}
            onChange={(text) => setTakeCount(_.clearNoNum(text))}
            style={styles.quantity}
          />
          <Text style={styles.note}>注：单次提油量不得大于35吨</Text>
        </View>
        <View style={styles.card}>
          <FormSelect
            label="期望送达时间"
            labelWidth={styles.timeLabel}
            required
            placeholder="请选择时间"
            selected={{ value: takeTime }}
            onPress={selectTime}
          />
          {needsCar(order) ? (
            <FormSelect
              label="提油车辆"
              required
              placeholder="选择提油车辆"
              selected={{ value: car?.carNo }}
              onPress={() => goTo('WholesaleMyCarList', { routeFrom: 'WholesaleAddTakeOil' })}
            />
          ) : null}
          <FormSelect label="备注" placeholder="输入备注 " selected={{ value: remark }} onPress={toggleRemarkSheet} />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确定" onSubmit={submit} />
      <TakeRemarkDialog
        visible={remarkVisible}
        remark={remark}
        changeRemarkVisible={toggleRemarkSheet}
        changeRemark={setRemark}
      />
    </>
  );
}

/** Lets the user request a pickup of part of an order's fuel from the depot. */
export function WholesaleAddTakeOil({ route }: ScreenProps<'WholesaleAddTakeOil'>) {
  const { item } = route.params;
  // Loads the order again by id instead of trusting the list row, whose remaining tons may be out
  // of date.
  const result = useServerData(api.wholesale.saleDetail, item.id);
  return (
    <View style={styles.page}>
      <Loaded result={result}>{(order) => <PickupForm order={order} item={item} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1, overflow: 'hidden' },
  order: { paddingVertical: px2dp(24) },
  depot: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4, textAlign: 'center' },
  oil: { fontSize: px2dp(36), lineHeight: px2dp(52), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  remaining: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.success4 },
  timeLabel: { width: px2dp(200) },
  quantity: { borderBottomWidth: 0 },
  note: { paddingBottom: px2dp(20), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
