/*
 * Edits a waybill's places, trailer, fuel standard and remark, and sends them as one update.
 * `TransportUpdate` loads the waybill and `ChangeForm` keeps an edited copy of it. Submitting
 * waits for the road search, validates, loads the waybill again and merges the edits with that
 * fresh copy. The platform is asked about the fuel standard only if the merged value differs from
 * the fresh one. After a successful save the page closes and the waybill list is told to refresh.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { goBack, remountPages, type ScreenProps, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import {
  OilStandardSection,
  OrderAddressSection,
  toNumberedAddresses,
  useAddressRoadSearch,
  usePlacesForm,
  withRoad,
} from '@/business/freight';
import { isDropAndHook, WaybillHeading } from '@/business/waybill';
import { BottomSubmitBar, GradientFoldTitle, Loaded, QVTextArea, Text, useServerData } from '@/common';

import type { WaybillDetail } from './apiTypes';
import { type EditableWaybill, validateChange } from './parts/changeRules';

/**
 * Splits `roads` by `type`: 1 is a loading place, any other value an unloading place, so types 1,
 * 2, 2 give one loading and two unloading places. Null `roads` gives two empty lists. `submit`
 * runs the freshly loaded waybill through the same function, so both sides of the merge have the
 * same shape.
 */
const toEditableWaybill = ({ roads, remark, ...waybill }: WaybillDetail): EditableWaybill => ({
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

/**
 * Used twice: as part of the fields that depend on the places, and as one group of fields for the
 * merge in `submit`.
 */
const roadAndConsumptionFields = ['roadId', 'roadName', 'standardFillWay', 'standardOilConsumption'] as const;
const routeFields = {
  placeFields: ['loadAddress', 'unLoadAddress'],
  dependentFields: [...roadAndConsumptionFields, 'oilId', 'trailerCarNo'],
} as const;

/** The form for changing the places, trailer, route line and remark of a waybill that has not been delivered yet. */
export function TransportUpdate({ route }: ScreenProps<'TransportUpdate'>) {
  const { transportId } = route.params;
  const result = useServerData(api.dispatch.getWaybillDetail, { transportId });
  return (
    <>
      <WaybillHeading {...route.params} />
      <Loaded result={result}>{(waybill) => <ChangeForm waybill={waybill} transportId={transportId} />}</Loaded>
    </>
  );
}

function ChangeForm({ waybill, transportId }: { waybill: WaybillDetail; transportId: string }) {
  const { custId: id, custName: name, waybillId } = waybill;
  const [editedWaybill, setEditedWaybill, getLatest, rebaseOrShowConflict] = usePlacesForm(
    () => toEditableWaybill(waybill),
    routeFields,
  );
  // The search ends some time after it was started, so its road is applied to the latest form
  // state. Spreading `editedWaybill` from this render would undo edits made in the meantime.
  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch(({ roadId, roadName }) =>
    setEditedWaybill((previous) => ({ ...previous, ...withRoad(previous, { id: roadId, name: roadName }) })),
  );
  useEffectOnce(() => {
    // A waybill that already has a road keeps it when the form opens. The effect doesn't wait for
    // the search; `submit` does that before it validates.
    if (!waybill.roadId) void startSearch(editedWaybill);
  });

  // The second argument is the freshly loaded waybill. It supplies `standardTimeInterval`, which
  // this form doesn't edit but the update request carries.
  async function save(mergedWaybill: EditableWaybill, { standardTimeInterval }: WaybillDetail) {
    const { roadId, roadName, standardOilConsumption, standardFillWay, remark } = mergedWaybill;
    const reply = await api.dispatch.updateTransportOrder({
      transportId,
      // Cleared whenever the dispatcher changes where the trailer is coupled. They then select it again at the new
      // place.
      trailerCarNo: mergedWaybill.trailerCarNo ?? '',
      ...toNumberedAddresses(mergedWaybill),
      remark,
      roadId,
      roadName,
      standardTimeInterval,
      standardOilConsumption,
      standardFillWay: standardFillWay?.value,
    });
    // A refused update leaves the page open, so the edits aren't lost.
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
    // Must come first: a search that is still running can change the road, and the validation and
    // the merge have to see that road.
    await waitForSearch();
    // Read through `getLatest` because `editedWaybill` belongs to the render in which the button
    // was pressed and lacks anything that changed during the wait.
    const errorMessage = validateChange(getLatest());
    if (errorMessage) return tip(errorMessage);
    // The waybill may have changed on the platform while the form was open, so the edits are
    // merged with its current state and not with the one the page loaded.
    const currentReply = await requireData(api.dispatch.getWaybillDetail({ transportId }));
    if (!currentReply.success) return tip(currentReply.msg);
    const mergedWaybill = rebaseOrShowConflict(toEditableWaybill(currentReply.data), [roadAndConsumptionFields]);
    // Without a merged waybill nothing is sent, and the road search is cancelled.
    if (!mergedWaybill) return cancelSearch();
    const saveChange = () => save(mergedWaybill, currentReply.data);
    // Compared as text, so 30 equals '30', and a missing value equals an empty one. '30.0' and 30
    // count as different, which only leads to the extra check below.
    if (String(mergedWaybill.standardOilConsumption ?? '') === String(currentReply.data.standardOilConsumption ?? ''))
      return saveChange();

    const waybillOrGroupIdList = [{ id: waybillId, type: 1 }];
    const reply = await api.supply.checkUpdateRoad({ scene: 1, waybillOrGroupIdList });
    if (!reply.success) return tip(reply.msg);
    const { flag, alterMessage: text } = reply.data ?? {};
    // Permission without a text saves at once. Permission with a text needs a confirmation, and
    // without permission the box has a single button that saves nothing. Missing `data` counts as
    // no permission.
    if (flag && !text) return saveChange();
    // `okFn` is set only if the change is allowed. It is the only way from the message box to
    // `saveChange`.
    const buttons = flag ? { okText: '提交', cancelText: '取消', okFn: saveChange } : { okText: '确定' };
    showMessageBox({ title: '提示', text, isClickBg: false, ...buttons });
  }

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <GradientFoldTitle title="装卸货地信息" />
        <OrderAddressSection
          addresses={editedWaybill}
          customer={{ id, name }}
          onChange={setEditedWaybill}
          onPlaceSelect={startSearch}
          isWaybill
          trailer={
            isDropAndHook(editedWaybill)
              ? {
                  carNo: editedWaybill.trailerCarNo,
                  suggestedCarNo: waybill.trailerCarNo,
                  // `suggestedCarNo` comes from the loaded waybill and not from the form, so it is
                  // still offered after the edited plate has been cleared.
                  onChange: (trailerCarNo) => setEditedWaybill((previous) => ({ ...previous, trailerCarNo })),
                }
              : undefined
          }
        />
        <OilStandardSection
          value={editedWaybill}
          onChange={(update) => setEditedWaybill((previous) => ({ ...previous, ...update(previous) }))}
        />
        <View style={styles.remark}>
          <Text style={styles.label}>备注</Text>
          <QVTextArea
            value={editedWaybill.remark}
            onChangeText={(remark) => setEditedWaybill((previous) => ({ ...previous, remark }))}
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
