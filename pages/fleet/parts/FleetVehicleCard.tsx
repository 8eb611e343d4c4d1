/*
 * Turns a vehicle into a card with its plate, kind, tags, status and certificate warning.
 * `isDelete` selects the badge and the service button, and a `carCertificateStatus` of 1 adds the
 * warning. Deleting and changing the service state are left to the parent's handlers, which get
 * the whole vehicle; the card itself just navigates.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type CardAction, CardActions, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type FleetVehicle, listedPlateOf } from '../fleet';

import { cardStyles } from './cardStyles';
import { VehicleCardHeader } from './VehicleCardHeader';

type VehicleHandler = (vehicle: FleetVehicle) => unknown;
type FleetVehicleCardProps = {
  detail: FleetVehicle;
  onDelete: VehicleHandler;
  onTakeOutOfService: VehicleHandler;
  onReturnToService: VehicleHandler;
};

/**
 * Entries that are null or have no name become empty arrays, which `flatMap` drops: tags A, null
 * and B give `A、B`. The dashes stand for a missing list.
 */
const formatTagNames = ({ bizCodeToName }: FleetVehicle) =>
  bizCodeToName ? bizCodeToName.flatMap((tag) => tag?.name || []).join('、') : '--';

/**
 * A card with one of the company's vehicles and buttons for managing it. Tapping the card opens the vehicle's
 * certificates.
 */
export function FleetVehicleCard({ detail, onDelete, onTakeOutOfService, onReturnToService }: FleetVehicleCardProps) {
  const { isDelete } = detail;
  const plate = listedPlateOf(detail);
  // Entries whose condition fails stay in the list as `false` and are filtered out before
  // `CardActions` gets them. A vehicle with `isDelete` 2 gets 删除, 恢复运营 and 参数配置, in this order;
  // with a value other than 1 or 2 it gets the first and the last.
  const actions: (CardAction | false)[] = [
    { text: '删除', variant: 'plain', onClick: () => onDelete(detail) },
    isDelete === 1 && { text: '解除运营', variant: 'warning', onClick: () => onTakeOutOfService(detail) },
    isDelete === 2 && { text: '恢复运营', variant: 'soft', onClick: () => onReturnToService(detail) },
    { text: '参数配置', variant: 'soft', onClick: () => goTo('CarManagerCarConfiguration', { detail }) },
  ];
  // A vehicle without a kind code is opened as type 1.
  return (
    <Touchable
      accessibilityLabel={plate}
      onPress={() => goTo('CarManagerCarDetail', { data: detail, type: detail.carTypes?.code ?? 1 })}
      style={cardStyles.box}
    >
      <VehicleCardHeader vehicle={detail} plate={plate}>
        <Picture
          name={isDelete === 1 ? 'iconYunyingGreen' : 'iconStopyunRed'}
          accessibilityLabel={isDelete === 1 ? '运营' : '停运'}
        />
      </VehicleCardHeader>
      <View style={styles.details}>
        <View style={styles.lines}>
          <Text style={cardStyles.line}>{`车辆类型：${detail.carTypes?.name || '--'}`}</Text>
          <Text style={cardStyles.line}>{`车辆标记：${formatTagNames(detail)}`}</Text>
        </View>
        {detail.carCertificateStatus === 1 ? (
          <View style={styles.expiredBadge}>
            <Picture name="iconWarningRed" size={px2dp(28)} />
            <Text style={styles.expiredText}>证件过期</Text>
          </View>
        ) : null}
      </View>
      <CardActions actions={actions.filter((action) => action !== false)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  details: { flexDirection: 'row', alignItems: 'center', marginBottom: px2dp(12) },
  lines: { flex: 1 },
  expiredBadge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(4),
    borderRadius: px2dp(8),
    backgroundColor: Colors.danger1,
  },
  expiredText: { fontSize: px2dp(24), color: Colors.danger4 },
});
