import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

type RecordRowProps = {
  title?: string;
  tag?: { text?: string; color: string };
  amount?: string;
  amountColor?: string;
  /** Lines in small type. The second text of a line is aligned to the right. */
  lines?: readonly (readonly [left?: string, right?: string] | false)[];
  /** An action for the record, at the end of its last line. */
  action?: { text: string; icon: PictureName; color: string; onClick: () => unknown } | false;
  onClick?: () => unknown;
};

/** One record of an account, with its title, amount and state, and further details below. */
export const RecordRow = ({ title, tag, amount, amountColor, lines = [], action, onClick }: RecordRowProps) => {
  const visibleLines = lines.filter((line) => line !== false);
  return (
    <Touchable
      // A button can't contain another button, so a row with an action does not have this role.
      accessibilityRole={onClick && !action ? 'button' : undefined}
      disabled={!onClick}
      onPress={onClick}
      style={styles.row}
    >
      <View style={styles.line}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {tag?.text ? <Text style={[styles.tag, { color: tag.color, borderColor: tag.color }]}>{tag.text}</Text> : null}
        <Text style={[styles.amount, amountColor ? { color: amountColor } : null]}>{amount}</Text>
      </View>
      {visibleLines.map(([left, right], index) => (
        <View key={index} style={styles.line}>
          <Text style={[styles.text, styles.left]}>{left}</Text>
          {right ? <Text style={styles.text}>{right}</Text> : null}
          {action && index === visibleLines.length - 1 ? (
            <Touchable accessibilityRole="button" hitSlop={12} onPress={action.onClick} style={styles.action}>
              <Picture name={action.icon} />
              <Text style={[styles.text, { color: action.color }]}>{action.text}</Text>
            </Touchable>
          ) : null}
        </View>
      ))}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    gap: px2dp(12),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(26),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  title: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  tag: {
    paddingHorizontal: px2dp(10),
    borderWidth: 1,
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(32),
  },
  amount: {
    flexGrow: 1,
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
    color: Colors.text6,
    textAlign: 'right',
  },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  left: { flex: 1 },
  action: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
});
