/*
 * Offers four actions for a vehicle in a row of buttons. Each button stays pressable even if its
 * data is missing: its handler checks what it needs and shows a message instead of going on.
 * Sharing and replay depend on `transportId`, video on the device record, and calling on the phone
 * numbers in `info`. The only state is whether the dialog for choosing between two drivers is
 * open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { findOnlineCameraIds } from '@/business/vehicles/cameras';
import { shareWebPage } from '@/business/vehicles/capacity';
import { DriverCallModal } from '@/business/vehicles/DriverCallModal';
import { openVideoPage } from '@/business/vehicles/openVideoPage';
import { _, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type SourceVehicle, type VideoDevice } from '../vehicle';

type VehicleActionsProps = { info: SourceVehicle; deviceInfo?: VideoDevice; transportId?: string };

/**
 * The keys are values of `deviceStatus`. Any other value, or no device at all, gives the grey
 * icon. The icon does not block the button: a press still runs `openVideo`, which gives the
 * reason.
 */
const videoIcons: Record<number, PictureName | undefined> = { 0: 'iconVideoRed', 1: 'iconVideoBlue' };

function openVideo(info: SourceVehicle, device?: VideoDevice) {
  // Without a camera on the tractor, there is no video here, even if the trailer has a camera.
  const cameraResult = findOnlineCameraIds(device?.tractorEquId ? device : undefined);
  // The result holds either `errorMessage` or `joinedIds`. This test must come first, because the
  // ids exist only in the other case.
  if ('errorMessage' in cameraResult) return tip(cameraResult.errorMessage);
  return openVideoPage({ id: cameraResult.joinedIds, carNo: info.carNo, trailerNo: device?.trailerNo });
}

function shareWaybill({ carNo, newestWaybillOnTransitVO: waybill }: SourceVehicle, transportId?: string) {
  if (!transportId) return tip('暂无数据');
  // The waybill may be absent, since the card removes one that the page is not about. The shared
  // text then consists of the validity note alone. Otherwise it starts like "昆明 - 大理 水泥".
  const routeAndGoodsText =
    waybill && `${waybill.startCity ?? ''} - ${waybill.endCity ?? ''} ${waybill.goodsName ?? ''}`;
  return shareWebPage(
    api.supply.getShareTransportUrl({ transportId }),
    `${carNo}运单分享`,
    `${routeAndGoodsText ?? ''}（本链接48小时内有效）`,
  );
}

/** Buttons to watch the vehicle's cameras, share its waybill, replay its route, and call its driver. */
export function VehicleActions({ info, deviceInfo, transportId }: VehicleActionsProps) {
  const [isCallModalOpen, setIsCallModalOpen] = useState(false);
  const { mobile, mobileSub } = info;

  function call() {
    // Two numbers open the dialog, a single one is dialled at once, and none leads to the message
    // below. An empty string counts as no number.
    if (mobile && mobileSub) return setIsCallModalOpen(true);
    if (mobile || mobileSub) return _.callPhone(mobile || mobileSub);
    showMessageBox({ text: '司机暂未接单，请等待司机确认', okText: '确定' });
  }
  const openReplay = () => (transportId ? goTo('SupplySharingMapViewLine', { transportId }) : tip('暂无数据'));
  // The order here is the order on the screen. The text also serves as the React key, so no two
  // actions may share one.
  const actions: [text: string, icon: PictureName, onClick: () => unknown][] = [
    ['视频监控', videoIcons[deviceInfo?.deviceStatus ?? -1] ?? 'iconVideoOffGray', () => openVideo(info, deviceInfo)],
    ['运单分享', 'iconShareNetworkBlue', () => shareWaybill(info, transportId)],
    ['轨迹回放', 'iconPlayBlue', openReplay],
    ['联系司机', 'iconCallBlue', call],
  ];
  return (
    <View style={styles.row}>
      {actions.map(([text, icon, onClick]) => (
        <Touchable key={text} accessibilityRole="button" onPress={onClick} style={styles.action}>
          <Picture name={icon} size={px2dp(36)} />
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
      {isCallModalOpen ? (
        <DriverCallModal
          listObj={{
            host: { code: mobile, name: info.custName },
            sub: { code: mobileSub, name: info.custNameSub },
          }}
          onChange={() => setIsCallModalOpen(false)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginTop: px2dp(20),
    paddingTop: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  action: { flex: 1, alignItems: 'center', gap: px2dp(4) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
});
