import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

type SourceAddressLineProps = {
  /** "装" = loading, anything else = unloading. */
  type?: string;
  title?: string;
  desc?: string;
  /** The loading or unloading hours. */
  subDesc?: string;
  /** Whether to show a line to the next place. */
  isShowLine?: boolean;
  /** Index among the places of the source. */
  index?: number;
  isOpenElectronicFence?: number;
  electronicFenceRadius?: number | string | null;
};

const Chip = ({ children }: { children: ReactNode }) => <Text style={styles.chip}>{children}</Text>;

/** One loading or unloading place of a source, with its hours. The first loading place also shows its geofence. */
export function SourceAddressLine({ type, title, desc, subDesc, isShowLine, index, ...fence }: SourceAddressLineProps) {
  const isCargoLoadingPlace = type === '装';
  const radius = Number(fence.electronicFenceRadius);
  const hasGeofence = radius > 0 && fence.isOpenElectronicFence === 1 && isCargoLoadingPlace && index === 0;
  return (
    <View style={styles.place}>
      {isShowLine ? <View style={styles.line} /> : null}
      <View style={styles.icon}>
        <Picture name={isCargoLoadingPlace ? 'iconZhuang' : 'iconXie'} size={px2dp(40)} />
      </View>
      <View style={styles.textColumn}>
        <Text style={[styles.title, !title && styles.noTitle]}>{title || '无详细地址'}</Text>
        {desc ? <Text style={styles.desc}>{desc}</Text> : null}
        <View style={styles.chips}>
          {subDesc ? (
            <Chip>
              {`${isCargoLoadingPlace ? '装' : '卸'}货时间 `}
              <Text style={styles.value}>{` ${subDesc}`}</Text>
            </Chip>
          ) : null}
          {hasGeofence ? (
            <Chip>
              <Text style={styles.value}>{` ${fence.electronicFenceRadius}km `}</Text>
              范围内可装货
            </Chip>
          ) : null}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexDirection: 'row', paddingBottom: px2dp(24) },
  line: {
    position: 'absolute',
    top: 0,
    left: px2dp(20) - 0.5,
    height: '96.5%',
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border2,
  },
  // The background covers the part of the dashed line that is behind the icon.
  icon: { width: px2dp(40), height: px2dp(44), backgroundColor: Colors.fill1 },
  textColumn: { flex: 1, marginLeft: px2dp(20) },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  noTitle: { color: Colors.text3 },
  desc: { marginTop: px2dp(4), fontSize: px2dp(24), lineHeight: px2dp(36), color: Colors.text3 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  chip: {
    marginTop: px2dp(12),
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    overflow: 'hidden',
    backgroundColor: Colors.fill3,
    fontSize: px2dp(24),
    lineHeight: px2dp(40),
    color: Colors.text3,
  },
  value: { fontSize: px2dp(24), color: Colors.text5 },
});
