/*
 * Turns the upload state of a shot into a coloured label, and draws nothing as long as there is no
 * shot.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { Shot } from '../useShots';

/**
 * Each entry holds the text and then the background colour. The lookup has no fallback, so a new
 * shot state needs an entry here, or taking the pair apart would fail.
 */
const stateLabels = {
  sending: ['正在上传...', 'rgba(17, 17, 17, 0.55)'],
  sent: ['已上传', Colors.success4],
  saved: ['未上传，联网后自动上传', Colors.danger4],
  unsaved: ['未上传，手机也未能保存', Colors.danger4],
} as const;

/** An overlay on the camera preview that shows whether the last photo has been uploaded. */
export function ShotStateLabel({ shot }: { shot?: Shot }) {
  // The hook has to run before the early return, because React needs the same hooks in each
  // render.
  const { top } = useSafeAreaInsets();
  if (!shot) return null;
  const [text, backgroundColor] = stateLabels[shot.state];
  return (
    <View style={[styles.container, { top: top + px2dp(112) }]}>
      <Text accessibilityLiveRegion="polite" style={[styles.text, { backgroundColor }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  text: {
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(8),
    borderRadius: px2dp(28),
    overflow: 'hidden',
    fontSize: px2dp(26),
    color: Colors.text1,
  },
});
