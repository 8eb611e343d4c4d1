/*
 * Lays out one list entry: creation time and a coloured state on top, then the title, the text
 * lines, and a footer with an amount and optional buttons. The caller passes finished texts and
 * callbacks, so the card holds no state and knows nothing about the kind of record. Only `variant`
 * is translated here, into a pair of colours.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Button, Text, Touchable } from '@/common';

type Variant = 'warning' | 'success' | 'gray';
type CardAction = { text: string; onClick: () => unknown; isSecondary?: boolean };

type RecordCardProps = {
  /**
   * Shown as '--' when undefined.
   */
  time?: string;
  state?: string;
  /**
   * Chooses the colours of the state label only. It is independent of the text in `state`, so the
   * caller has to keep the two in step.
   */
  variant: Variant;
  title: string;
  /**
   * Each line is also its own React key, so the lines of one card must differ from each other.
   */
  lines: readonly string[];
  amount: readonly [label: string, amount: string];
  /**
   * An entry may be `false`, so a caller can write `condition && { text, onClick }`; such entries
   * render nothing. Button texts serve as keys and must be unique within the card.
   */
  actions?: readonly (CardAction | false)[];
  onClick?: () => unknown;
};

/**
 * Because this is a `Record` over `Variant`, adding a variant without its colours fails to
 * compile.
 */
const variantColors: Record<Variant, [textColor: string, backgroundColor: string]> = {
  warning: [Colors.warning4, Colors.warning1],
  success: [Colors.success4, '#E7F8E6'],
  gray: [Colors.text3, Colors.fill4],
};

/** A card for an order, an inquiry or a pickup in a list. */
export function RecordCard({ variant, actions = [], onClick, ...record }: RecordCardProps) {
  const [textColor, backgroundColor] = variantColors[variant];
  // Without `onClick` the root is a plain `View`, so the card doesn't react to touches.
  const Card = onClick ? Touchable : View;
  return (
    <Card onPress={onClick} style={styles.card}>
      <View style={styles.row}>
        <Text style={styles.text}>{`创建时间：${record.time ?? '--'}`}</Text>
        <Text style={[styles.state, { color: textColor, backgroundColor }]}>{record.state}</Text>
      </View>
      <Text style={styles.title}>{record.title}</Text>
      {record.lines.map((line) => (
        <Text key={line} style={styles.text}>
          {line}
        </Text>
      ))}
      <View style={[styles.row, styles.footer]}>
        <Text style={[styles.text, styles.amountLine]}>
          {record.amount[0]}
          <Text style={styles.amount}>{record.amount[1]}</Text>
        </Text>
        <View style={styles.actions}>
          {actions.map(
            (action) =>
              action && (
                <Button.Submit
                  key={action.text}
                  text={action.text}
                  onClick={action.onClick}
                  boxStyle={[styles.button, action.isSecondary && styles.secondary]}
                  btnTextStyle={[styles.buttonText, action.isSecondary && styles.secondaryText]}
                />
              ),
          )}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, gap: px2dp(10), padding: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(16) },
  text: { flexShrink: 1, fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  state: {
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(8),
    fontSize: px2dp(24),
    lineHeight: px2dp(42),
    overflow: 'hidden',
  },
  title: { fontSize: px2dp(32), lineHeight: px2dp(46), fontWeight: 'bold', color: Colors.text6 },
  amount: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.danger4 },
  // Buttons that don't fit next to the amount move below it.
  footer: { flexWrap: 'wrap' },
  amountLine: { flexShrink: 0 },
  actions: { flexDirection: 'row', gap: px2dp(16), marginLeft: 'auto' },
  button: { width: undefined, height: px2dp(60), paddingHorizontal: px2dp(24), borderRadius: px2dp(30) },
  secondary: { backgroundColor: Colors.primary1 },
  buttonText: { fontSize: px2dp(26) },
  secondaryText: { color: Colors.primary4 },
});
