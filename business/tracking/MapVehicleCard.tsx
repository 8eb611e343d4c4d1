/*
 * Draws the card for one vehicle on a map in two layers. The frame shows the type, plate, state
 * and close button, and places the page's content above and below that row. The fuller card wraps
 * the frame and puts speed, trailer, report time and address in front of the page's own children.
 * Both take the same props, so a page can swap one for the other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';
import { Icon } from '@/ui-kit';

import { type MapVehicle, plateOf, vehicleTypeLabelOf } from './vehicle';

type MapVehicleCardProps = {
  vehicle: MapVehicle;
  /**
   * `dotColor` is needed only when the dot differs from the text; otherwise the dot uses `color`.
   */
  state: { name?: string; color: string; dotColor?: string };
  /**
   * The card does not hide itself. The page has to stop rendering it when this is called.
   */
  onClose: () => unknown;
  /**
   * Rendered above the type and plate row, whereas `children` come below it.
   */
  header?: ReactNode;
  children?: ReactNode;
};

const Tag = ({ icon, children }: { icon: PictureName; children: ReactNode }) => (
  <View style={styles.tag}>
    <Picture name={icon} size={px2dp(28)} />
    <Text style={styles.tagText}>{children}</Text>
  </View>
);

/** A card on top of a map, which shows one vehicle and its state. The page adds everything else. */
export const VehicleCardFrame = ({ vehicle, state, onClose, header, children }: MapVehicleCardProps) => (
  <View style={styles.card}>
    {header}
    <View style={styles.row}>
      <Text style={styles.typeBadge}>{vehicleTypeLabelOf(vehicle)}</Text>
      <Text style={styles.plate}>{plateOf(vehicle)}</Text>
      <View style={[styles.dot, { backgroundColor: state.dotColor ?? state.color }]} />
      <Text style={{ color: state.color }}>{state.name}</Text>
    </View>
    {children}
    <Touchable accessibilityRole="button" accessibilityLabel="收起" hitSlop={10} onPress={onClose} style={styles.close}>
      <Icon name="base-icon-x" size={32} color={Colors.text3} />
    </Touchable>
  </View>
);

/**
 * A `VehicleCardFrame` that also shows the speed and the position of the vehicle. The page can add content above and
 * below.
 */
export const MapVehicleCard = ({ children, ...cardProps }: MapVehicleCardProps) => {
  // `children` is taken out of the props so that it can be placed after the details; everything
  // else, including `header`, goes on to the frame unchanged.
  const { trailerNo, speed, lastReportTime, address } = cardProps.vehicle;
  // Missing values have different fallbacks. No trailer number removes the tag, no speed reads
  // 0km/h just like a vehicle that stands still, and no report time leaves the label with nothing
  // after it. The address uses `||`, so an empty string also becomes a dash.
  return (
    <VehicleCardFrame {...cardProps}>
      <View style={styles.row}>
        {trailerNo ? <Tag icon="iconTrailerGray">{trailerNo}</Tag> : null}
        <Tag icon="iconSpeedGray">{`${speed ?? 0}km/h`}</Tag>
      </View>
      <Text style={styles.detail}>{`最后上报:${lastReportTime ?? ''}`}</Text>
      <Text style={styles.detail}>{`当前位置:${address || '-'}`}</Text>
      {children}
    </VehicleCardFrame>
  );
};

/**
 * `close` is positioned absolutely in the card's corner, so it takes no space from the first row.
 * `overflow` on the badge clips its background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(28), borderRadius: px2dp(20), backgroundColor: Colors.fill1, ...viewShadow },
  row: { minHeight: px2dp(52), flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  typeBadge: {
    paddingHorizontal: px2dp(8),
    borderRadius: px2dp(6),
    overflow: 'hidden',
    backgroundColor: Colors.primary4,
    fontSize: px2dp(24),
    lineHeight: px2dp(36),
    color: Colors.text1,
  },
  plate: {
    marginRight: px2dp(12),
    fontSize: px2dp(34),
    lineHeight: px2dp(48),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8) },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    backgroundColor: Colors.fill4,
  },
  tagText: { fontSize: px2dp(24), lineHeight: px2dp(40), color: Colors.text3 },
  detail: { marginTop: px2dp(6), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
  close: { position: 'absolute', top: px2dp(20), right: px2dp(20) },
});
