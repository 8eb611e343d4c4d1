/*
 * Turns a list of actions into a row of equally wide buttons below the caller's optional content.
 * It keeps no state, so the caller decides on each render which actions there are and in what
 * order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';

/**
 * The text is also the button's React key, so the actions of one bar need different texts.
 */
type BarAction = { text: string; onClick: () => unknown; isSecondary?: boolean };

/** The bar at the bottom of a page: the actions next to each other, with an optional summary above them. */
export function ActionBar({ actions, children }: { actions: readonly BarAction[]; children?: ReactNode }) {
  return (
    <View style={styles.bar}>
      {children}
      <View style={styles.actions}>
        {actions.map(({ text, onClick, isSecondary }) => (
          <Button.Submit
            key={text}
            text={text}
            onClick={onClick}
            boxStyle={[styles.button, isSecondary && styles.secondary]}
            btnTextStyle={[styles.text, isSecondary && styles.secondaryText]}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The undefined width leaves the size to flex: 1, so two actions each get half of the row, less
 * the gap.
 */
const styles = StyleSheet.create({
  bar: {
    gap: px2dp(16),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  actions: { flexDirection: 'row', gap: px2dp(20) },
  button: { flex: 1, width: undefined, height: px2dp(88), borderRadius: px2dp(44) },
  secondary: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(32) },
  secondaryText: { color: Colors.primary4 },
});
