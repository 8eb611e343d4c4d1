/*
 * Draws a small button for video monitoring, with an icon chosen by the device status and an arrow
 * at the end. What a press does is up to `onClick`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * The `undefined` in the type makes callers handle a status that has no icon here.
 */
const icons: Record<number, PictureName | undefined> = {
  0: 'iconVideoRed',
  1: 'iconVideoBlue',
  2: 'iconVideoOffGray',
};

type VideoChipProps = { deviceStatus?: number; onClick: () => unknown };

/** A button that opens a vehicle's cameras. Its icon shows whether they are online. */
export function VideoChip({ deviceStatus, onClick }: VideoChipProps) {
  // A missing status becomes -1, which has no entry. The button then appears without a status icon
  // but can still be pressed.
  const icon = icons[deviceStatus ?? -1];
  return (
    <Touchable accessibilityRole="button" hitSlop={8} onPress={onClick} style={styles.chip}>
      {icon ? <Picture name={icon} size={px2dp(28)} /> : null}
      <Text style={styles.text}>视频监控</Text>
      <Picture name="iconRightGray" size={px2dp(20)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(12),
    paddingVertical: px2dp(4),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  text: { fontSize: px2dp(24), color: Colors.text4 },
});
