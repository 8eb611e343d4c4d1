/*
 * Draws the cards that explain a marker on the map, one kind for a stop and one for a point of the
 * track. Both put their content into TipCard, which supplies the frame and the close button. No
 * card hides itself: closing only calls `onClose`, so the parent decides whether a card stays on
 * screen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import type { TrackPoint, VehicleStop } from '@/business/tracking/apiTypes';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { formatHeading, formatParkingPhrase } from '../monitored';

/**
 * Generic over the marker's data, so both cards take the same two props and differ only in the
 * type of `markerDetail`.
 */
type TipsProps<Detail> = { markerDetail: Detail; onClose: () => unknown };

/**
 * The close button comes after the children and is positioned absolutely, so it lies on top of the
 * content and takes no space in the layout.
 */
const TipCard = ({ onClose, children }: { onClose: () => unknown; children: ReactNode }) => (
  <View style={styles.card}>
    {children}
    <Touchable
      accessibilityRole="button"
      accessibilityLabel="关闭"
      hitSlop={12}
      onPress={onClose}
      style={styles.closeButton}
    >
      <Picture name="iconClearGray" />
    </Touchable>
  </View>
);

/** Shows when, where and for how long the vehicle stopped. */
export const ParkingMarkTips = ({ markerDetail, onClose }: TipsProps<VehicleStop>) => (
  <TipCard onClose={onClose}>
    <Text style={styles.time}>{markerDetail.parkingStartDate}</Text>
    <Text style={styles.parkingTime}>{formatParkingPhrase(markerDetail.parkingTime)}</Text>
    <Text style={styles.place}>{`地点：${markerDetail.address ?? ''}`}</Text>
  </TipCard>
);

/**
 * One reported figure with its icon. TrackMarkTips leaves out the mileage chip when the value is
 * missing or an empty string, but a mileage of 0 is a real figure and gives 0km. A missing speed,
 * in contrast, is shown as 0km/h.
 */
const Chip = ({ icon, text }: { icon: PictureName; text: string }) => (
  <View style={styles.chip}>
    <Picture name={icon} size={px2dp(28)} />
    <Text style={styles.chipText}>{text}</Text>
  </View>
);

/** Shows what the vehicle reported at one point of its track. */
export const TrackMarkTips = ({ markerDetail: point, onClose }: TipsProps<TrackPoint>) =>
  point.acquisitionTime ? (
    <TipCard onClose={onClose}>
      <Text style={styles.time}>{point.acquisitionTime}</Text>
      <View style={styles.chips}>
        <Chip icon="iconSpeedBlue" text={`${point.speed ?? 0}km/h`} />
        {(point.totalMileage ?? '') === '' ? null : <Chip icon="iconRoadBlue" text={`${point.totalMileage}km`} />}
        <Chip icon="iconNavigationBlue" text={formatHeading(point.direction)} />
      </View>
      <Text style={styles.place}>{`当前位置:${point.address ?? '-'}`}</Text>
    </TipCard>
  ) : null;

/**
 * The right padding of px2dp(72) is wider than the left one of px2dp(24) to keep text from running
 * under the close button in the top right corner.
 */
const styles = StyleSheet.create({
  card: {
    padding: px2dp(24),
    paddingRight: px2dp(72),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  time: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  parkingTime: { fontSize: px2dp(32), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.primary4 },
  place: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12), marginVertical: px2dp(10) },
  chip: {
    height: px2dp(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.primary1,
  },
  chipText: { fontSize: px2dp(24), color: Colors.text5 },
  closeButton: { position: 'absolute', top: px2dp(20), right: px2dp(20) },
});
