import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';

type BarAction = { text: string; onClick: () => unknown; isPale?: boolean };

/** The bar at the bottom of a page: the actions next to each other, with an optional summary above them. */
export function ActionBar({ actions, children }: { actions: readonly BarAction[]; children?: ReactNode }) {
  return (
    <View style={styles.bar}>
      {children}
      <View style={styles.actions}>
        {actions.map(({ text, onClick, isPale }) => (
          <Button.Submit
            key={text}
            text={text}
            onClick={onClick}
            boxStyle={[styles.button, isPale && styles.pale]}
            btnTextStyle={[styles.text, isPale && styles.paleText]}
          />
        ))}
      </View>
    </View>
  );
}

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
  pale: { backgroundColor: Colors.primary1 },
  text: { fontSize: px2dp(32) },
  paleText: { color: Colors.primary4 },
});
