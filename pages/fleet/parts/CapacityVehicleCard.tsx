/*
 * Draws one vehicle as a card and decides which actions it offers. The vehicle goes unchanged to
 * the edit page, the detail page and the caller's callback, while the plate for the label, the
 * header and sharing is worked out once. Trailers get a shorter card, without drivers, editing or
 * sharing. The video chip looks for online cameras first and opens the video page only if that
 * gives no error.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { findOnlineCameraIds } from '@/business/vehicles/cameras';
import { formatDriver, shareVehicle, showDrivers } from '@/business/vehicles/capacity';
import { openVideoPage } from '@/business/vehicles/openVideoPage';
import { type CardAction, CardActions, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type FleetVehicle, isTrailer, plateOf } from '../fleet';

import { cardStyles } from './cardStyles';
import { VehicleCardHeader } from './VehicleCardHeader';
import { VideoChip } from './VideoChip';

type CapacityVehicleCardProps = { detail: FleetVehicle; onReturnToService: (vehicle: FleetVehicle) => unknown };

function openVideo(vehicle: FleetVehicle) {
  // The result has either an `errorMessage` or the `joinedIds`. The `in` check tells the two
  // apart, so the ids are read only after an error has been ruled out.
  const cameraResult = findOnlineCameraIds(vehicle);
  if ('errorMessage' in cameraResult) return tip(cameraResult.errorMessage);
  return openVideoPage({ id: cameraResult.joinedIds, carNo: vehicle.carNo, trailerNo: vehicle.trailerNo });
}

/** A card with a vehicle, its trailer, drivers and cameras. Tapping the card opens the drivers' documents. */
export function CapacityVehicleCard({ detail, onReturnToService }: CapacityVehicleCardProps) {
  const { id, trailerNo, trailerType } = detail;
  const plate = plateOf(detail);
  // The list may be null or missing. With an empty array the driver line shows "暂无", and the
  // button for more drivers stays hidden, as it needs at least two.
  const drivers = detail.drivers ?? [];
  const isTrailerCard = isTrailer(detail);
  // A condition that doesn't hold leaves `false` in the array, which is filtered out before
  // rendering. For example, a tractor with `isDelete` 2 gets all three actions, and a trailer with
  // `isDelete` 1 gets none.
  const actions: (CardAction | false)[] = [
    !isTrailerCard && {
      text: '编辑',
      variant: 'plain',
      // The vehicle travels under `data` here, but under `item` on the way to the detail page.
      onClick: () => goTo('CarManagerCarManagementEdit', { data: detail }),
    },
    !isTrailerCard && { text: '一键分享', variant: 'soft', onClick: () => shareVehicle(id, plate) },
    detail.isDelete === 2 && { text: '恢复运营', variant: 'soft', onClick: () => onReturnToService(detail) },
  ];
  // The trailer line has two fallbacks: without a plate it ends in "--", and with a plate but no
  // type only the brackets contain "--".
  return (
    <Touchable
      accessibilityLabel={plate}
      onPress={() => goTo('CarManagerTransportationCapacityDetail', { item: detail })}
      style={cardStyles.box}
    >
      <VehicleCardHeader
        vehicle={detail}
        plate={plate}
        afterPlate={<VideoChip deviceStatus={detail.deviceStatus} onClick={() => openVideo(detail)} />}
      />
      <Text style={cardStyles.line}>{`挂车：${trailerNo ? `${trailerNo}（${trailerType || '--'}）` : '--'}`}</Text>
      {isTrailerCard ? null : (
        <View style={styles.drivers}>
          <Text
            style={[cardStyles.line, styles.driver]}
          >{`司机：${drivers[0] ? formatDriver(drivers[0]) : '暂无'}`}</Text>
          {drivers.length > 1 ? (
            <Touchable
              accessibilityRole="button"
              hitSlop={8}
              onPress={() => showDrivers(drivers)}
              style={styles.moreDrivers}
            >
              <Picture name="iconUserCommonBlue" size={px2dp(28)} />
              <Text style={styles.moreDriversText}>查看更多</Text>
            </Touchable>
          ) : null}
        </View>
      )}
      <CardActions actions={actions.filter((action) => action !== false)} />
    </Touchable>
  );
}

/**
 * `flexShrink` lets a long driver text give way, so that the button for more drivers keeps its
 * place in the row.
 */
const styles = StyleSheet.create({
  drivers: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginBottom: px2dp(8) },
  driver: { flexShrink: 1 },
  moreDrivers: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  moreDriversText: { fontSize: px2dp(26), color: Colors.primary4 },
});
