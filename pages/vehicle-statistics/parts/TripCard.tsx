/*
 * Draws one trip as a card and keeps no state of its own. The trip passes through waybillsOf, and
 * each waybill it yields becomes a numbered row that opens that waybill's transport order. The
 * button works differently: it hands the whole trip back to the caller, which decides what to
 * open. The statistics in the middle are also the caller's, so pages with different figures can
 * share the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { formatTripName, type Trip, waybillsOf } from '../trips';

import { TripWaybillRow } from './TripWaybillRow';

/**
 * The badge adds 1 to the index, so num 0 is shown as "第1趟".
 */
type TripCardProps = {
  /** The index in the list, from 0. */
  num: number;
  item: Trip;
  buttonText: string;
  /**
   * Runs only for the button. A press on a waybill row navigates by itself and does not come
   * through here.
   */
  toMingxi: (trip: Trip) => unknown; // sic
  /** The trip's statistics. */
  children: ReactNode;
};

/**
 * A card for one trip, which can consist of several waybills. It shows the trip's statistics, a button that opens the
 * details, and the waybills.
 */
export const TripCard = ({ num, item, buttonText, toMingxi, children }: TripCardProps) => (
  <View style={styles.card}>
    <Text style={styles.badge}>{`第${num + 1}趟`}</Text>
    <Text numberOfLines={1} style={styles.name}>
      {formatTripName(item)}
    </Text>
    {children}
    <Touchable accessibilityRole="button" onPress={() => toMingxi(item)} style={styles.button}>
      <Text style={styles.buttonText}>{buttonText}</Text>
      <Picture name="iconRightBlue" size={px2dp(24)} />
    </Touchable>
    {waybillsOf(item).map((waybill, index) => (
      <TripWaybillRow
        key={index}
        number={index + 1}
        waybill={waybill}
        onClick={() => goTo('TrandsportOrderDetail', { transportId: waybill.transportId ?? '' })}
      />
    ))}
  </View>
);

/**
 * The badge is positioned absolutely and takes no space in the layout, so the name's right margin
 * keeps long names from running under it. The badge repeats the card's radius of 16 to follow its
 * corner.
 */
const styles = StyleSheet.create({
  card: { marginTop: px2dp(20), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: px2dp(18),
    borderTopRightRadius: px2dp(16),
    borderBottomLeftRadius: px2dp(16),
    overflow: 'hidden',
    backgroundColor: Colors.primary1,
    fontSize: px2dp(24),
    lineHeight: px2dp(44),
    color: Colors.primary4,
  },
  name: {
    marginRight: px2dp(110),
    fontSize: px2dp(28),
    lineHeight: px2dp(40),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  button: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: px2dp(16),
    borderRadius: px2dp(36),
    backgroundColor: Colors.primary1,
  },
  buttonText: { fontSize: px2dp(28), color: Colors.primary4 },
});
