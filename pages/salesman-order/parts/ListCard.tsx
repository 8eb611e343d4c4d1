/*
 * Supplies the shared frame of the list cards and the small rows that go inside it. `ListCard`
 * puts the number and a tag built by the caller above the children, and makes the whole card
 * pressable. The rows treat missing text differently: a place shows '--', while a contact's name
 * or number is left out together with its icon.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import type { ShipmentContact } from '@/business/customers';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

type ListCardProps = { code?: string; tag: ReactNode; onPress: () => unknown; children: ReactNode };

/** A card in the lists of sources and orders: the number, a tag with the state, and the content. */
export const ListCard = ({ code, tag, onPress, children }: ListCardProps) => (
  <Touchable onPress={() => onPress()} style={styles.card}>
    <View style={styles.header}>
      <Text style={styles.code}>{code}</Text>
      {tag}
    </View>
    {children}
  </Touchable>
);

/**
 * The keys also form the type of `kind`, so a further kind of place starts with an entry here.
 */
const placeIcons = { load: 'iconZhuang', unload: 'iconXie' } as const;

/**
 * `||` is used so that an empty text gets the dashes too, not just a missing one.
 */
export const PlaceText = ({ kind, text }: { kind: keyof typeof placeIcons; text?: string }) => (
  <View style={styles.row}>
    <Picture name={placeIcons[kind]} size={px2dp(36)} />
    <Text numberOfLines={1} style={styles.place}>
      {text || '--'}
    </Text>
  </View>
);

const IconText = ({ icon, text }: { icon: PictureName; text?: string }) =>
  text ? (
    <View style={styles.iconText}>
      <Picture name={icon} size={px2dp(28)} />
      <Text numberOfLines={1} style={styles.smallText}>
        {text}
      </Text>
    </View>
  ) : null;

/** The name and phone number of a contact. */
export const ContactLine = ({ name, mobile }: ShipmentContact) => (
  <View style={styles.contact}>
    <IconText icon="personIcon" text={name} />
    <IconText icon="iconPhoneGray" text={mobile} />
  </View>
);

/**
 * Three styles below build on this one, and keys after the spread win: `contact` has a gap of
 * `px2dp(32)` instead of `px2dp(12)`. `as const` keeps 'row' and 'center' as the literal types
 * that styles require.
 */
const rowStyle = { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) } as const;
const styles = StyleSheet.create({
  card: { ...listCard, gap: px2dp(16), padding: px2dp(24) },
  header: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  code: { fontSize: px2dp(28), color: Colors.text4 },
  row: rowStyle,
  place: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  contact: { ...rowStyle, gap: px2dp(32) },
  iconText: { ...rowStyle, flexShrink: 1 },
  smallText: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
