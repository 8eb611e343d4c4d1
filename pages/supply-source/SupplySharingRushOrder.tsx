/*
 * Ties the vehicle list, the user's selection and the source's remaining quota together into one
 * sign-up request. Rows and the summary at the top change the same selection, and each reply of
 * the list removes vehicles that can no longer sign up. Submitting first asks for confirmation,
 * then checks the quota, then compares the source's current terms with those the user has seen,
 * and only then sends the plates. The outcome opens `SupplySharingFeedBack` in place of this page.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { config } from '@/app/config';
import { closeAndGoTo, pushPage, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { isLimitedToNamedVehicles, warnIfTermsChanged } from '@/business/source';
import type { SignUpParty } from '@/business/source/apiTypes';
import { useVehicleSelection } from '@/business/vehicles';
import {
  Button,
  Notice,
  QVHeader,
  QVListView,
  showFailure,
  Text,
  useDebouncedValue,
  useServerData,
  withProgress,
} from '@/common';
import { Picture } from '@/images';

import { PlateSearch } from './parts/PlateSearch';
import { RushOrderVehicleRow } from './parts/RushOrderVehicleRow';
import { SelectedVehicles } from './parts/SelectedVehicles';
import { canSignUp, type Vehicle } from './vehicles';

/** Lets the user sign up the company's vehicles for a cargo source, up to the number that the source still needs. */
export const SupplySharingRushOrder = observer(function SupplySharingRushOrder({
  route,
}: ScreenProps<'SupplySharingRushOrder'>) {
  const { id, startCity, endCity, assignType, item } = route.params;
  // The source as the user last saw it: at first the one from the previous page, later the one
  // whose changed terms were announced.
  const [seenSource, setSeenSource] = useState(item);
  const { userStore } = useStore();
  const { enterpriseId } = userStore.enterpriseInfo;
  // Used for both the quota and the sign-up, so that the two concern the same source, company and
  // user.
  const requestFields: SignUpParty = {
    id,
    enterpriseId,
    userId: userStore.userBaseInfo.userId,
    appCode: config.terminalCode,
    authCode: config.authCode,
  };
  const quotaResult = useServerData(api.supply.getCarQuotaSurplus, requestFields);
  // Counts as 0 until the quota is known, so any selection exceeds it and can't be sent.
  const remainingQuota = Number(quotaResult.data ?? 0);
  // A number that failed to load must not look like 0.
  const quotaText = quotaResult.failed && quotaResult.data === undefined ? '--' : remainingQuota;
  const [plateText, setPlateText] = useState('');
  // The list is searched only after typing has paused for 500 ms, and spaces around the text are
  // ignored.
  const carNo = useDebouncedValue(plateText, 500).trim();
  const { listRef, selectedVehicles, setSelectedVehicles, isSelected, getSelectionAfterTap, getLatestSelection } =
    useVehicleSelection<Vehicle>('carId');
  // Undefined until the list has replied, which the search header shows as `--`.
  const [selectableCount, setSelectableCount] = useState<number>();
  function toggle(vehicle: Vehicle) {
    // A selected vehicle can be deselected even if it can't sign up any more. Only selecting
    // requires `canSignUp`.
    if (isSelected(vehicle) || canSignUp(vehicle)) setSelectedVehicles(getSelectionAfterTap(vehicle));
  }

  function handleListReply({ data }: { data?: unknown }) {
    // Missing data, a missing number and one that can't be parsed all become 0.
    setSelectableCount(Number((data as { canSelectNum?: number } | null)?.canSelectNum) || 0);
    // Deselect vehicles that have been signed up in the meantime, perhaps by a request that got no reply, so that they
    // aren't sent again.
    setSelectedVehicles(getLatestSelection().filter(canSignUp));
  }

  async function signUpVehicles() {
    // With a quota of 3, four vehicles stop here before any request is made, while three may go
    // on.
    if (selectedVehicles.length > remainingQuota) return tip(`目前剩余可报${quotaText}`);
    const sourceReply = await api.supply.queryOrderSourceDetailById({ id, mark: 1 });
    if (!sourceReply.success) return tip(sourceReply.msg);
    // If the terms have changed, this attempt ends without a sign-up. The new terms are
    // remembered, so the next attempt is compared with them and isn't stopped again for the same
    // change.
    if (sourceReply.data && warnIfTermsChanged(seenSource, sourceReply.data)) return setSeenSource(sourceReply.data);
    // Send only the confirmed vehicles that nobody has signed up in the meantime.
    const carNoList = getLatestSelection()
      .filter(isSelected)
      .map((vehicle) => vehicle.carNo);
    // The list may have replied since the confirmation and removed the last of the vehicles.
    if (!carNoList.length) return tip('请先选择车辆');
    const reply = await withProgress('正在抢单中...', () => api.supply.competeOrder({ ...requestFields, carNoList }));
    // A sign-up without a reply may still have reached the platform, so the user is told this and
    // can look at the company's waybills.
    if (!reply.success) return showFailure(reply, () => pushPage('SupplySharingMyCarriage'), tip, '车辆可能已经报名');
    // An accepted request can still be a lost sign-up: `whetherSuccess` decides, and a reply
    // without data counts as lost.
    const { whetherSuccess: status = false, resultMessage: desc = '' } = reply.data ?? {};
    closeAndGoTo('SupplySharingFeedBack', { status, title: status ? '抢单成功' : '抢单失败', desc });
  }
  // The dialog keeps the `signUpVehicles` of the current render, so the quota check there uses the
  // selection and quota from the moment of this tap.
  function submit() {
    if (!selectedVehicles.length) return tip('请先选择车辆');
    showMessageBox({
      title: '提交确认',
      text: `确定以上${selectedVehicles.length}辆车为参与报名车辆吗？`,
      okText: '确定',
      cancelText: '取消',
      okFn: signUpVehicles,
    });
  }

  return (
    <View style={styles.page}>
      <QVHeader
        renderTitle={() => (
          <View accessibilityRole="header" style={styles.route}>
            <Text numberOfLines={1} style={styles.city}>
              {startCity}
            </Text>
            <Picture name="iconArrowGreen" size={px2dp(36)} />
            <Text numberOfLines={1} style={styles.city}>
              {endCity}
            </Text>
          </View>
        )}
      />
      {isLimitedToNamedVehicles({ assignType }) ? <Notice isHint text="此货源已指定可承运车辆" /> : null}
      <SelectedVehicles
        vehicles={selectedVehicles}
        remainingQuota={quotaText}
        reloadQuota={quotaResult.reload}
        onRemove={toggle}
      />
      <PlateSearch
        remainingSelectableCount={
          selectableCount === undefined ? '--' : Math.max(0, selectableCount - selectedVehicles.length)
        }
        onSearch={setPlateText}
      />
      <View style={styles.list}>
        <QVListView
          {...lists.supply.pageTransportCapacityListNew}
          ref={listRef}
          keyProps="carId"
          params={{ enterpriseId, carNo, waybillFinish: true, logicOrderSourceId: id }}
          waitForAllRows
          onDataReached={handleListReply}
          extraData={selectedVehicles}
          renderRow={(vehicle) => (
            <RushOrderVehicleRow vehicle={vehicle} checked={isSelected(vehicle)} onToggle={() => toggle(vehicle)} />
          )}
          emptyText="暂未搜索到相关信息"
        />
      </View>
      <View style={styles.bar}>
        <Button.Submit text="提交" onClick={submit} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  route: { maxWidth: '70%', flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  city: { flexShrink: 1, fontSize: px2dp(34), color: Colors.text6 },
  list: { flex: 1 },
  bar: {
    alignItems: 'flex-end',
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: { width: px2dp(255), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
