/*
 * Draws a full-width button with an icon in a bar that keeps clear of the device's bottom edge.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';
import { iconAssets } from '@/images';

/** Adds one more to the list above. */
export function AddBar({ text, onClick }: { text: string; onClick: () => unknown }) {
  // The larger of the inset and px2dp(16) is used, not their sum: an inset of 0 gives px2dp(16),
  // and a larger inset replaces it.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(bottom, px2dp(16)) }]}>
      <Button.Submit
        text={text}
        icon={iconAssets.iconAddCircleWhite}
        onClick={onClick}
        boxStyle={styles.button}
        btnTextStyle={styles.text}
      />
    </View>
  );
}

/**
 * The bottom padding is absent here because it depends on the inset and is computed while
 * rendering.
 */
const styles = StyleSheet.create({
  bar: { paddingHorizontal: px2dp(24), paddingTop: px2dp(16), backgroundColor: Colors.fill1 },
  button: { width: '100%', height: px2dp(88), borderRadius: px2dp(44) },
  text: { fontSize: px2dp(32) },
});
