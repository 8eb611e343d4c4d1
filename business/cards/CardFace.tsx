import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

type CardFaceProps = {
  companyName?: string;
  /** Shown in smaller type next to the company name. */
  note?: string;
  colors?: readonly [string, string];
  /** The balance, or text to show in its place. */
  amount?: string;
  disable?: boolean;
  /** If omitted, the card can't be tapped. */
  cardClick?: () => unknown;
  /** Shown at the top right, such as the name of the card's owner. */
  badge?: ReactNode;
  /** Shown at the bottom right. */
  afterAmount?: ReactNode;
  footer?: CardButton[];
};
/** Without `onClick`, the button is disabled. */
type CardButton = { text: string; onClick?: () => unknown };

/** The buttons along the bottom edge of a card. */
export const CardFaceButtons = ({ buttons, color }: { buttons: readonly CardButton[]; color?: string }) => (
  <View style={[styles.footer, color !== undefined && { backgroundColor: color }]}>
    {buttons.map(({ text, onClick }, index) => (
      <Touchable
        key={text}
        accessibilityRole="button"
        disabled={!onClick}
        onPress={onClick}
        style={[styles.button, index > 0 && styles.withDivider, !onClick && styles.disabled]}
      >
        <Text style={styles.buttonText}>{text}</Text>
      </Touchable>
    ))}
  </View>
);

const blueGradient = ['#4F84F6', '#1A46CA'] as const;

/** A payment card that looks like a physical card. */
export function CardFace({
  companyName,
  note,
  amount,
  disable = false,
  cardClick,
  afterAmount,
  ...props
}: CardFaceProps) {
  const content = (
    <LinearGradient
      colors={disable ? ['#C9C9C9', '#9A9A9A'] : (props.colors ?? blueGradient)}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.gradient}
    >
      <View style={styles.ring} />
      <View style={styles.head}>
        <Text numberOfLines={2} style={styles.company}>
          {companyName}
          {note ? <Text style={styles.note}>{`  ${note}`}</Text> : null}
        </Text>
        {props.badge}
      </View>
      <View style={styles.amountRow}>
        <Text numberOfLines={1} style={styles.amount}>
          {amount}
        </Text>
        {afterAmount}
      </View>
      {props.footer?.length ? <CardFaceButtons buttons={props.footer} /> : null}
    </LinearGradient>
  );
  // A disabled button around the card would hide the footer's buttons from screen readers.
  if (!cardClick) return <View style={styles.card}>{content}</View>;
  return (
    <Touchable accessibilityRole="button" disabled={disable} onPress={cardClick} style={styles.card}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: px2dp(24), overflow: 'hidden' },
  gradient: { minHeight: px2dp(320) },
  ring: {
    position: 'absolute',
    right: -px2dp(90),
    top: -px2dp(110),
    width: px2dp(340),
    height: px2dp(340),
    borderRadius: px2dp(170),
    borderWidth: px2dp(44),
    borderColor: 'rgba(255,255,255,0.08)',
  },
  head: { flex: 1, flexDirection: 'row', alignItems: 'flex-start', gap: px2dp(20), padding: px2dp(32) },
  company: {
    flex: 1,
    fontSize: px2dp(34),
    lineHeight: px2dp(46),
    fontWeight: 'bold',
    color: '#FFF',
  },
  note: { fontSize: px2dp(28), fontWeight: 'normal', color: 'rgba(255,255,255,0.7)' },
  amountRow: { flexDirection: 'row', alignItems: 'flex-end', padding: px2dp(32), gap: px2dp(20) },
  amount: { flex: 1, fontSize: px2dp(52), lineHeight: px2dp(66), fontWeight: 'bold', color: '#FFF' },
  footer: { height: px2dp(80), flexDirection: 'row', alignItems: 'center', backgroundColor: 'rgba(0,0,0,0.18)' },
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  withDivider: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: 'rgba(255,255,255,0.5)' },
  disabled: { opacity: 0.5 },
  buttonText: { fontSize: px2dp(28), color: '#FFF' },
});
