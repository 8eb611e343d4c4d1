import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { Person } from '../order';

type ListCardProps = { code?: string; tag: ReactNode; onPress: () => unknown; children: ReactNode };

/** A card in the lists of sources and orders: the number, a tag with the state, and the content. */
export const ListCard = ({ code, tag, onPress, children }: ListCardProps) => (
  <Touchable onPress={() => onPress()} style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.code}>{code}</Text>
      {tag}
    </View>
    {children}
  </Touchable>
);

const marks = { load: 'iconZhuang', unload: 'iconXie' } as const;

export const PlaceText = ({ kind, text }: { kind: keyof typeof marks; text?: string }) => (
  <View style={styles.line}>
    <Picture name={marks[kind]} size={px2dp(36)} />
    <Text numberOfLines={1} style={styles.place}>
      {text || '--'}
    </Text>
  </View>
);

const Fact = ({ icon, text }: { icon: PictureName; text?: string }) =>
  text ? (
    <View style={styles.fact}>
      <Picture name={icon} size={px2dp(28)} />
      <Text numberOfLines={1} style={styles.small}>
        {text}
      </Text>
    </View>
  ) : null;

/** The name and phone number of a contact. */
export const ContactLine = ({ name, mobile }: Person) => (
  <View style={styles.contact}>
    <Fact icon="personIcon" text={name} />
    <Fact icon="iconPhoneGray" text={mobile} />
  </View>
);

const line = { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) } as const;
const styles = StyleSheet.create({
  card: { ...listCard, gap: px2dp(16), padding: px2dp(24) },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  code: { fontSize: px2dp(28), color: Colors.text4 },
  line,
  place: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  contact: { ...line, gap: px2dp(32) },
  fact: { ...line, flexShrink: 1 },
  small: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
});
