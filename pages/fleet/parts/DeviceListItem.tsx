/*
 * Shows one device as a card. Tapping the card and pressing its edit button run the same handler,
 * which passes the whole device to the edit page. Deleting is left to the parent through
 * `onRemove`; the card itself neither asks for confirmation nor changes the list.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { CardActions, Text, Touchable } from '@/common';

import type { Device } from '../devices';

import { cardStyles } from './cardStyles';

type DeviceListItemProps = { device: Device; onRemove: (device: Device) => unknown };

/** A card with a device and the vehicle that it is assigned to. Tapping the card opens the device for editing. */
export function DeviceListItem({ device, onRemove }: DeviceListItemProps) {
  const openDevice = () => goTo('CarManagerDeviceAddandEdit', { detail: device });
  // Only 1 counts as online. Any other value, or a missing one, is shown as "离线".
  const isOnline = device.status === 1;
  // The lines for the type and the vehicle stay when there is no value, and show "--". The line
  // for the note disappears instead.
  return (
    <Touchable accessibilityLabel={device.equNo} onPress={openDevice} style={cardStyles.box}>
      <View style={styles.header}>
        <Text style={[cardStyles.title, styles.number]}>{device.equNo}</Text>
        <Text style={[styles.state, isOnline && styles.onlineText]}>{isOnline ? '在线' : '离线'}</Text>
      </View>
      <Text style={cardStyles.line}>{`设备类型：${device.equType?.name || '--'}`}</Text>
      <Text style={cardStyles.line}>{`绑定车辆：${device.carNo || '--'}`}</Text>
      {device.equNote ? <Text style={cardStyles.line}>{`备注：${device.equNote}`}</Text> : null}
      <CardActions
        actions={[
          { text: '删除', variant: 'plain', onClick: () => onRemove(device) },
          { text: '编辑', variant: 'soft', onClick: openDevice },
        ]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  number: { flex: 1 },
  state: { fontSize: px2dp(28), color: Colors.text3 },
  onlineText: { color: Colors.success4 },
});
