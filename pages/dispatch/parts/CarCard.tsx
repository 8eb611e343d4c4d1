/*
 * Draws one vehicle as a card, with its plate, ownership tag, trailer, further tags and drivers.
 * It holds no state: the caller passes the drivers and an optional checkbox as finished elements
 * and handles the tap. Empty tags are skipped, and the others are keyed by their text, so they
 * should differ from each other.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { ownershipLabels } from '@/business/vehicles/ownership';
import { QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

type CarCardProps = {
  carNo: string;
  /**
   * Selects both the text and the colour of the ownership tag. If no label is found for it, the
   * tag is left out.
   */
  cooperationType?: string | number;
  /**
   * A missing or empty number is shown as "--".
   */
  trailerCarNo?: string;
  /** The type and length of the vehicle. */
  tags: readonly (string | undefined)[];
  /** The drivers. */
  children: ReactNode;
  /** Shown before the plate. */
  checkbox?: ReactNode;
  /**
   * Without a handler the card is disabled.
   */
  onPress?: () => unknown;
};

/**
 * Object keys are strings, so the number 1 and the string "1" find the same entry.
 */
const ownershipTagTypes: Record<string, string | undefined> = { 1: 'blue', 2: 'success', 3: 'green' };

/** A card for a vehicle that can be dispatched. */
export function CarCard({
  carNo,
  cooperationType = '',
  trailerCarNo,
  tags,
  children,
  checkbox,
  onPress,
}: CarCardProps) {
  const ownershipLabel = ownershipLabels[cooperationType];
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.card}>
      {checkbox}
      <View style={styles.info}>
        <View style={styles.row}>
          <Picture name="iconTruckYellow" size={px2dp(36)} />
          <Text style={styles.plate}>{carNo}</Text>
          {ownershipLabel ? <QVTag name={ownershipLabel} type={ownershipTagTypes[cooperationType]} /> : null}
          <Text numberOfLines={1} style={styles.trailer}>{`挂车：${trailerCarNo || '--'}`}</Text>
        </View>
        <View style={styles.row}>
          {tags.map((tag) => (tag ? <QVTag key={tag} name={tag} type="transparent" style={styles.tag} /> : null))}
        </View>
        <View style={styles.drivers}>{children}</View>
      </View>
    </Touchable>
  );
}

/**
 * In `card`, the padding and layout come after `listCard` and therefore override its values.
 */
const styles = StyleSheet.create({
  card: { ...listCard, flexDirection: 'row', alignItems: 'center', padding: px2dp(24) },
  info: { flex: 1, gap: px2dp(16) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  plate: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  trailer: { flex: 1, fontSize: px2dp(26), color: Colors.text4, textAlign: 'right' },
  tag: { borderColor: Colors.border2 },
  drivers: { gap: px2dp(8), padding: px2dp(16), borderRadius: px2dp(8), backgroundColor: Colors.fill4 },
});
