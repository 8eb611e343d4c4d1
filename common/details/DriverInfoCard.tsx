/*
 * Draws one row with a picture, a name and a single description line, for two kinds of subject
 * that share the layout. The type decides both which picture is used and which fields of `info`
 * make up the description. Everything is derived from the props on each render.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp, text3, text6 } from '@/app/theme';
import { _ } from '@/app/utils';
import { iconAssets, Picture } from '@/images';

import { Text } from '../base/Text';

type DriverInfoCardProps = {
  /** 1 = a person, 2 = a vehicle */
  type?: number;
  name?: string;
  /**
   * A person's card reads only `waybillCount`; a vehicle's card reads only `carType` and
   * `carLength`.
   */
  info?: { waybillCount?: number | string; carType?: string; carLength?: string };
  /** File ID of the person's photo. */
  imgUrl?: string;
  /**
   * Adds the arrow at the right edge. The card handles no presses itself.
   */
  isRight?: boolean;
};

/** Shows two lines about a driver or a vehicle next to a picture. */
export function DriverInfoCard({ type, name, info = {}, imgUrl, isRight }: DriverInfoCardProps) {
  // Any other type, including a missing one, is shown as a vehicle.
  const isPerson = type === 1;
  // Stays undefined for vehicles and for people without an image, so that `??` below falls back to
  // the round icon.
  const photo = isPerson && imgUrl ? { uri: _.ovImageUrl(imgUrl, 240) } : undefined;
  // Missing vehicle fields are dropped before joining, so a card with only a length shows no
  // leading space.
  const description = isPerson
    ? `运单 ${info.waybillCount || ''}`
    : [info.carType, info.carLength].filter(Boolean).join(' ');
  return (
    <View style={styles.row}>
      <Picture
        source={photo ?? (isPerson ? iconAssets.iconPersonRoundGray : iconAssets.iconTruckRoundGray)}
        size={px2dp(88)}
        style={styles.picture}
      />
      <View style={styles.lines}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.description}>
          {description}
        </Text>
      </View>
      {isRight ? <Picture name="iconRightGray" size={px2dp(28)} /> : null}
    </View>
  );
}

/**
 * The line heights of the two texts add up to the row height and the picture size: 46 + 42 = 88.
 * Change them together, or the texts no longer fit the row.
 */
const styles = StyleSheet.create({
  row: { height: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  picture: { borderRadius: px2dp(8), overflow: 'hidden' },
  lines: { flex: 1, marginHorizontal: px2dp(20) },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), color: text6 },
  description: { fontSize: px2dp(28), lineHeight: px2dp(42), color: text3 },
});
