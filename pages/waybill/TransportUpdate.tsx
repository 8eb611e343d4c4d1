import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { goBack, messageBox, remountPages, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  numberAddresses,
  type OilStandardFields,
  OilStandardSection,
  OrderAddressSection,
  useAddressRoadSearch,
  useRouteForm,
  withRoad,
} from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';
import { BottomSubmitBar, GradientFoldTitle, Loaded, QVTextArea, Text, useServerData } from '@/common';

import { missingInChange, type WaybillChange } from './parts/changeRules';
import type { WaybillDetail } from './parts/record';

type Waybill = WaybillDetail & Pick<OilStandardFields, 'standardFillWay' | 'roadId'> & { orderMode?: number };
type RoadCheck = { flag?: boolean; alterMessage?: string } | null;

const changeOf = ({ roads, remark, ...waybill }: Waybill): WaybillChange => ({
  orderMode: waybill.orderMode,
  loadAddress: (roads ?? []).filter(({ type }) => type === 1),
  unLoadAddress: (roads ?? []).filter(({ type }) => type !== 1),
  standardFillWay: waybill.standardFillWay,
  standardOilConsumption: waybill.standardOilConsumption,
  roadId: waybill.roadId,
  roadName: waybill.roadName,
  trailerCarNo: waybill.trailerCarNo,
  remark: remark ?? '',
});

const oil = ['roadId', 'roadName', 'standardFillWay', 'standardOilConsumption'] as const;
const way = {
  placeFields: ['loadAddress', 'unLoadAddress'],
  dependentFields: [...oil, 'oilId', 'trailerCarNo'],
} as const;

/** The form for changing the places, trailer, route line and remark of a waybill that has not been delivered yet. */
export function TransportUpdate({ route }: ScreenProps<'TransportUpdate'>) {
  const { transportId } = route.params;
  const answer = useServerData(() => api.dispatch.getWaybillDetail<Waybill>({ transportId }), transportId);
  return <Loaded result={answer}>{(waybill) => <ChangeForm waybill={waybill} transportId={transportId} />}</Loaded>;
}

function ChangeForm({ waybill, transportId }: { waybill: Waybill; transportId: string }) {
  const { custId: id, custName: name, waybillId } = waybill;
  const [change, setChange, newest, rebaseOrTell] = useRouteForm(() => changeOf(waybill), way);
  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch(({ roadId, roadName }) =>
    setChange((previous) => ({ ...previous, ...withRoad(previous, { id: roadId, name: roadName }) })),
  );
  useEffectOnce(() => {
    if (!waybill.roadId) void startSearch(change);
  });

  async function save(whole: WaybillChange, { standardTimeInterval }: Waybill) {
    const { roadId, roadName, standardOilConsumption, standardFillWay, remark } = whole;
    const reply = await api.dispatch.updateTransportOrder({
      transportId,
      // Cleared whenever the dispatcher changes where the trailer is coupled. They then select it again at the new
      // place.
      trailerCarNo: whole.trailerCarNo ?? '',
      ...numberAddresses(whole),
      remark,
      roadId,
      roadName,
      standardTimeInterval,
      standardOilConsumption,
      standardFillWay: standardFillWay?.value,
    });
    if (!reply.success) return tip(reply.msg);
    goBack();
    sendDeviceEvent('refrashTransportList', 3);
    remountPages('TransportOrderMain');
  }

  /**
   * Saves the waybill. If the fuel consumption standard was changed, the platform may refuse the change, or the
   * dispatcher may have to confirm it.
   */
  async function submit() {
    await waitForSearch();
    const missing = missingInChange(newest());
    if (missing) return tip(missing);
    const present = await requireData(api.dispatch.getWaybillDetail<Waybill>({ transportId }));
    if (!present.success) return tip(present.msg);
    const whole = rebaseOrTell(changeOf(present.data), [oil]);
    if (!whole) return cancelSearch();
    const saveIt = () => save(whole, present.data);
    if (String(whole.standardOilConsumption ?? '') === String(present.data.standardOilConsumption ?? ''))
      return saveIt();

    const waybillOrGroupIdList = [{ id: waybillId, type: 1 }];
    const reply = await api.supply.checkUpdateRoad<RoadCheck>({ scene: 1, waybillOrGroupIdList });
    if (!reply.success) return tip(reply.msg);
    const { flag, alterMessage: text } = reply.data ?? {};
    if (flag && !text) return saveIt();
    const answers = flag ? { okText: '提交', cancelText: '取消', okFn: saveIt } : { okText: '确定' };
    messageBox({ title: '提示', text, isClickBg: false, ...answers });
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <GradientFoldTitle title="装卸货地信息" />
        <OrderAddressSection
          addresses={change}
          customer={{ id, name }}
          onChange={setChange}
          onPlaceSelect={startSearch}
          isWaybill
          trailer={
            isDropAndHook(change)
              ? {
                  carNo: change.trailerCarNo,
                  suggestedCarNo: waybill.trailerCarNo,
                  onChange: (trailerCarNo) => setChange((previous) => ({ ...previous, trailerCarNo })),
                }
              : undefined
          }
        />
        <OilStandardSection
          value={change}
          onChange={(next) => setChange((previous) => ({ ...previous, ...next(previous) }))}
        />
        <View style={styles.remark}>
          <Text style={styles.label}>备注</Text>
          <QVTextArea
            value={change.remark}
            onChangeText={(remark) => setChange((previous) => ({ ...previous, remark }))}
            placeholder="选填，输入备注"
            maxLength={200}
          />
        </View>
      </ScrollView>
      <BottomSubmitBar title="确认" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingBottom: px2dp(40) },
  remark: { marginTop: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  label: { marginBottom: px2dp(16), fontSize: px2dp(30), color: Colors.text5 },
});
