import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Icon } from '@/ui-kit';

import { Text } from '../base/Text';

import { Submit } from './Submit';
import type { Action } from './useGuardedPress';

/** The colours of the button and of its text. */
const variantColors = {
  main: [Colors.primary4, Colors.text1],
  soft: ['#ECF3FE', Colors.primary4],
  plain: [Colors.fill3, Colors.text5],
  warning: [Colors.danger1, Colors.danger4],
  alarm: [Colors.danger4, Colors.text1],
} as const;

export type CardAction = { text: string; variant: keyof typeof variantColors; onClick: Action };

export type CardActionsProps = {
  /** A description of the record's problem, shown next to the buttons. */
  problem?: string;
  /** A button that opens more actions, shown before the other buttons. */
  menu?: ReactNode;
  /** The buttons, from left to right. */
  actions?: readonly CardAction[];
};

/** The buttons on a card, one for each action that its record allows. Shows nothing if there are none. */
export function CardActions({ problem, menu, actions = [] }: CardActionsProps) {
  if (!problem && !menu && !actions.length) return null;
  // If the buttons have more than ten characters in total, `problem` is shown on a separate line.
  const isProblemOnOwnLine = actions.map(({ text }) => text).join('').length + (menu ? 2 : 0) > 10;
  return (
    <View style={styles.actions}>
      {problem ? (
        <View style={[styles.problem, isProblemOnOwnLine && styles.ownLine]}>
          <Icon name="base-icon-alert-triangle-fill" size={28} color={Colors.danger4} />
          <Text style={styles.problemText}>{problem}</Text>
        </View>
      ) : null}
      {menu}
      {actions.map(({ text, variant, onClick }) => (
        <Submit
          key={text}
          text={text}
          onClick={onClick}
          boxStyle={[styles.button, { backgroundColor: variantColors[variant][0] }]}
          btnStyle={styles.buttonContent}
          btnTextStyle={[styles.buttonText, { color: variantColors[variant][1] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: px2dp(20),
    marginTop: px2dp(6),
  },
  problem: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  ownLine: { flexBasis: '100%' },
  problemText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
  button: { width: 'auto', minWidth: px2dp(140), height: px2dp(72), borderRadius: px2dp(36) },
  buttonContent: { paddingHorizontal: px2dp(24) },
  buttonText: { fontSize: px2dp(26) },
});
