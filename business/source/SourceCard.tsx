/*
 * Draws one cargo source as a tappable list card. A single open-or-closed flag, derived from the
 * source, drives the header tint, the state colour, the route dots and the remaining count, so
 * these change together. The texts come from helpers in `./source`, and `SourcePrice` asks the
 * same `isOpenSource` for its own colour. The card keeps no state: the caller supplies the tap
 * handler and the buttons.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import {
  formatGoods,
  formatVehicleRequirements,
  isOpenSource,
  remainingVehicleCountOf,
  routeLabelsOf,
  type SourceRecord,
  stateOf,
} from './source';
import { SourcePrice } from './SourcePrice';

type SourceCardProps = {
  source: SourceRecord;
  /** The colour for the number of vehicles that can still sign up, while the source is open. */
  remainingCountColor: string;
  /** Shown to the right of the price. */
  buttons?: ReactNode;
  /** Text below the goods, such as the time of publication. */
  remark?: string;
  onClick: () => unknown;
};

/**
 * Each entry is a pair because a gradient needs at least two colours. `closed` repeats one colour,
 * which gives a flat dot. `as const` keeps the pairs as the two-element tuples that `Place`
 * requires.
 */
const dotColors = {
  start: ['#7EE35E', '#2CBD26'],
  end: ['#F48F25', '#EB2F2F'],
  closed: [Colors.text3, Colors.text3],
} as const;

/**
 * A missing or empty address becomes "--", so the row keeps its height. Long addresses are cut to
 * one line, because the connector between the two dots is placed for single-line rows.
 */
const Place = ({ colors, children }: { colors: readonly [string, string]; children?: string }) => (
  <View style={styles.place}>
    <LinearGradient colors={colors} style={styles.dot} />
    <Text numberOfLines={1} style={styles.address}>
      {children || '--'}
    </Text>
  </View>
);

/**
 * Takes a required string and has no fallback text, so the caller leaves out the whole row when an
 * optional text is empty.
 */
const IconRow = ({ icon, children }: { icon: PictureName; children: string }) => (
  <View style={styles.iconRow}>
    <Picture name={icon} size={px2dp(32)} />
    <Text numberOfLines={1} style={styles.iconRowText}>
      {children}
    </Text>
  </View>
);

/** A cargo source in the cargo hall (货源大厅), with its company, status, route, goods and price. */
export function SourceCard({ source, remainingCountColor, buttons, remark, onClick }: SourceCardProps) {
  // Also decides how the remaining count reads. An open source with 3 vehicles left shows "3车",
  // while a count of 0 or a missing count shows "--车". A closed source shows "--" without the
  // unit, whatever its count is.
  const isOpen = isOpenSource(source);
  const vehicleRequirements = formatVehicleRequirements(source);
  const { startAddress, endAddress } = routeLabelsOf(source);
  return (
    <Touchable onPress={onClick} style={styles.card}>
      <View style={[styles.header, isOpen && styles.openHeader]}>
        <Text numberOfLines={1} style={styles.name}>
          {source.enterpriseName}
        </Text>
        <Text style={[styles.state, isOpen && styles.openState]}>{stateOf(source)}</Text>
      </View>
      <View style={styles.body}>
        <View style={styles.route}>
          <View style={styles.places}>
            <View style={styles.connector} />
            <Place colors={isOpen ? dotColors.start : dotColors.closed}>{startAddress}</Place>
            <Place colors={isOpen ? dotColors.end : dotColors.closed}>{endAddress}</Place>
          </View>
          <View style={styles.remaining}>
            <Text style={styles.remainingText}>
              <Text style={[styles.remainingCount, isOpen && { color: remainingCountColor }]}>
                {(isOpen && remainingVehicleCountOf(source)) || '--'}
              </Text>
              {isOpen ? '车' : ''}
            </Text>
            <Text style={styles.remainingText}>剩余</Text>
          </View>
        </View>
        <IconRow icon="iconWaybillNormalGray">{formatGoods(source)}</IconRow>
        {vehicleRequirements ? <IconRow icon="iconTruck02Gray">{vehicleRequirements}</IconRow> : null}
        {remark ? <IconRow icon="iconTime">{remark}</IconRow> : null}
        <View style={styles.footer}>
          <SourcePrice source={source} />
          {buttons}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The connector's offsets follow from the dot and address sizes. A 16-wide dot has its centre at
 * 8, and subtracting 0.5 centres the 1-wide line on it. The address line is 44 high, so the dot's
 * centre is at 22 and its lower edge at 30, where the connector starts; `bottom` mirrors this for
 * the second place. Change these numbers together.
 */
const styles = StyleSheet.create({
  card: { ...listCard, overflow: 'hidden' },
  header: {
    height: px2dp(68),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    backgroundColor: Colors.fill3,
  },
  openHeader: { backgroundColor: '#F5FFF5' },
  name: { flex: 1, fontSize: px2dp(26), color: Colors.text4 },
  state: { marginLeft: px2dp(16), fontSize: px2dp(26), fontWeight: 'bold', color: Colors.text3 },
  openState: { color: Colors.success4 },
  body: { padding: px2dp(24) },
  route: { flexDirection: 'row', justifyContent: 'space-between' },
  places: { flex: 1, gap: px2dp(12) },
  connector: {
    position: 'absolute',
    left: px2dp(8) - 0.5,
    top: px2dp(30),
    bottom: px2dp(30),
    width: 1,
    backgroundColor: Colors.border2,
  },
  place: { flexDirection: 'row', alignItems: 'center' },
  dot: { width: px2dp(16), height: px2dp(16), borderRadius: px2dp(8) },
  address: {
    flex: 1,
    marginLeft: px2dp(18),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  remaining: { minWidth: px2dp(112), marginLeft: px2dp(16), alignItems: 'center', justifyContent: 'center' },
  remainingText: { fontSize: px2dp(24), lineHeight: px2dp(40), color: Colors.text3 },
  remainingCount: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text3 },
  iconRow: { marginTop: px2dp(14), flexDirection: 'row', alignItems: 'center' },
  iconRowText: { flex: 1, marginLeft: px2dp(10), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(16),
    marginTop: px2dp(20),
    paddingTop: px2dp(20),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
});
