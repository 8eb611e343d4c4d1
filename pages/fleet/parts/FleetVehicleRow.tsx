/*
 * Shows one vehicle as a box with a header of tags, its trailer and drivers, and a line of
 * buttons. Unlike `FleetVehicleCard`, the box itself is not touchable; each action has its own
 * button. `FleetVehicleRow` builds the actions as tuples, drops those that do not apply to
 * trailers, and draws the rest with `ActionButton`.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { shareVehicle, showDrivers } from '@/business/vehicles/capacity';
import { joinNames, LabelRows, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { type FleetVehicle, isTrailer, plateOf } from '../fleet';

import { cardStyles } from './cardStyles';

/**
 * A status that is not a key here gives undefined, and the row then leaves the badge out.
 */
const deviceStateLabels: Record<number, string | undefined> = { 0: '设备离线', 1: '设备在线' };
/**
 * The text also serves as the React key, so it must be unique within a row.
 */
type RowAction = [text: string, icon: PictureName, onClick: () => unknown];

/**
 * `style` may be `false` because the caller writes `index > 0 && ...`; React Native skips false
 * entries in a style array.
 */
function ActionButton({ action: [text, icon, onClick], style }: { action: RowAction; style: false | ViewStyle }) {
  return (
    <Touchable
      accessibilityRole="button"
      hitSlop={{ top: 10, bottom: 10 }}
      onPress={onClick}
      style={[styles.action, style]}
    >
      <Picture name={icon} size={px2dp(32)} />
      <Text style={styles.actionText}>{text}</Text>
    </Touchable>
  );
}

/** An overview of a vehicle, with buttons for its trailer and drivers, for its certificates, and for sharing it. */
export function FleetVehicleRow({ detail }: { detail: FleetVehicle }) {
  const plate = plateOf(detail);
  // `??` keeps status 0, which is 设备离线. A missing status becomes -1, which has no label.
  const deviceStateLabel = deviceStateLabels[detail.deviceStatus ?? -1];
  const drivers = detail.drivers ?? [];
  const isInService = detail.isDelete === 1;
  // The same fallback as in `FleetVehicleCard`, so both open the certificates page with the same
  // type.
  const type = detail.carTypes?.code ?? 1;
  // A trailer keeps just 证件, as the other two entries become `false` for it.
  const actions: (RowAction | false)[] = [
    !isTrailer(detail) && ['绑定', 'iconLinkBlue', () => goTo('CarManagerCarManagementEdit', { data: detail })],
    ['证件', 'iconIdcardBlue', () => goTo('CarManagerCarDetail', { data: detail, type })],
    !isTrailer(detail) && ['分享', 'iconShareNetworkBlue', () => shareVehicle(detail.id, plate)],
  ];
  // Dividers go by the index after filtering, so the first visible button has no line on its left.
  // For a trailer, 证件 moves from index 1 to 0 and loses its divider. The phone button needs at
  // least one driver.
  return (
    <View style={cardStyles.box}>
      <View style={styles.header}>
        <Text style={[styles.tag, styles.kind]}>{detail.carTypes?.name?.slice(0, 1)}</Text>
        <Text style={cardStyles.title}>{plate}</Text>
        {detail.coo?.name ? <Text style={[styles.tag, styles.businessType]}>{detail.coo.name}</Text> : null}
        {deviceStateLabel ? <Text style={[styles.tag, styles.deviceState]}>{deviceStateLabel}</Text> : null}
        <View style={styles.state}>
          <Picture name={isInService ? 'iconCircleGreen' : 'iconCircleRed'} size={px2dp(20)} />
          <Text style={styles.stateText}>{isInService ? '运营' : '停运'}</Text>
        </View>
      </View>
      <View style={styles.details}>
        <LabelRows
          placeholder="--"
          rows={[
            ['挂车', isTrailer(detail) ? '' : detail.trailerNo],
            ['司机', joinNames(drivers)],
          ]}
        />
        {drivers.length ? (
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="司机电话"
            hitSlop={12}
            onPress={() => showDrivers(drivers)}
            style={styles.phoneButton}
          >
            <Picture name="iconQuestionGray" size={px2dp(28)} />
          </Touchable>
        ) : null}
      </View>
      <View style={styles.actions}>
        {actions
          .filter((action) => action !== false)
          .map((action, index) => (
            <ActionButton key={action[0]} action={action} style={index > 0 && styles.withDivider} />
          ))}
      </View>
    </View>
  );
}

/**
 * `phoneButton` reaches 12 + 28 = 40 design pixels in from the right edge, so the right padding of
 * 56 keeps the rows 16 clear of it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  tag: { paddingHorizontal: px2dp(10), borderRadius: px2dp(6), fontSize: px2dp(22), lineHeight: px2dp(34) },
  kind: { backgroundColor: Colors.primary4, color: Colors.text1 },
  businessType: { backgroundColor: '#FFF6E5', color: '#B7791F' },
  deviceState: { borderWidth: 1, borderColor: Colors.success4, color: Colors.success4 },
  state: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(8) },
  stateText: { fontSize: px2dp(26), color: Colors.text4 },
  details: {
    marginTop: px2dp(16),
    paddingLeft: px2dp(20),
    paddingRight: px2dp(56),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  phoneButton: { position: 'absolute', top: px2dp(12), right: px2dp(12) },
  actions: { flexDirection: 'row', marginTop: px2dp(20) },
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(8) },
  withDivider: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border2 },
  actionText: { fontSize: px2dp(28), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text5 },
});
