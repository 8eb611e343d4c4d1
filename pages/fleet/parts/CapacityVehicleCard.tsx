import { StyleSheet, View } from 'react-native';

import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { formatDriver, shareCapacity, showDrivers } from '@/business/vehicles/capacity';
import { openVideoPage } from '@/business/vehicles/openVideoPage';
import { type CardAction, CardActions, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type FleetVehicle, isTrailer, plateOf, videoOf } from '../fleet';

import { card } from './card';
import { VehicleCardHead } from './VehicleCardHead';
import { VideoChip } from './VideoChip';

type CapacityVehicleCardProps = { detail: FleetVehicle; onRestore: (vehicle: FleetVehicle) => unknown };

function watch(vehicle: FleetVehicle) {
  const video = videoOf(vehicle);
  if ('problem' in video) return tip(video.problem);
  return openVideoPage({ id: video.ids, carNo: vehicle.carNo, trailerNo: vehicle.trailerNo });
}

/** A card with a vehicle, its trailer, drivers and cameras. Tapping the card opens the drivers' documents. */
export function CapacityVehicleCard({ detail, onRestore }: CapacityVehicleCardProps) {
  const { id, trailerNo, trailerType } = detail;
  const plate = plateOf(detail);
  const drivers = detail.drivers ?? [];
  const isAlone = isTrailer(detail);
  const actions: (CardAction | false)[] = [
    !isAlone && {
      text: '编辑',
      variant: 'plain',
      onClick: () => goTo('CarManagerCarManagementEdit', { data: detail }),
    },
    !isAlone && { text: '一键分享', variant: 'soft', onClick: () => shareCapacity(id, plate) },
    detail.isDelete === 2 && { text: '恢复运营', variant: 'soft', onClick: () => onRestore(detail) },
  ];
  return (
    <Touchable
      accessibilityLabel={plate}
      onPress={() => goTo('CarManagerTransportationCapacityDetail', { item: detail })}
      style={card.box}
    >
      <VehicleCardHead
        vehicle={detail}
        plate={plate}
        after={<VideoChip deviceStatus={detail.deviceStatus} onClick={() => watch(detail)} />}
      />
      <Text style={card.line}>{`挂车：${trailerNo ? `${trailerNo}（${trailerType || '--'}）` : '--'}`}</Text>
      {isAlone ? null : (
        <View style={styles.drivers}>
          <Text style={[card.line, styles.driver]}>{`司机：${drivers[0] ? formatDriver(drivers[0]) : '暂无'}`}</Text>
          {drivers.length > 1 ? (
            <Touchable accessibilityRole="button" hitSlop={8} onPress={() => showDrivers(drivers)} style={styles.all}>
              <Picture name="iconUserCommonBlue" size={px2dp(28)} />
              <Text style={styles.more}>查看更多</Text>
            </Touchable>
          ) : null}
        </View>
      )}
      <CardActions actions={actions.filter((action) => action !== false)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  drivers: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16), marginBottom: px2dp(8) },
  driver: { flexShrink: 1 },
  all: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  more: { fontSize: px2dp(26), color: Colors.primary4 },
});
