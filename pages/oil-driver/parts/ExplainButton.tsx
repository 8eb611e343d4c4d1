/*
 * Shows a question mark icon with a label as a header-style button; a tap runs
 * `explainTransactions` from `../transactions`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { useGuardedPress } from '@/common/buttons/useGuardedPress';
import { Picture } from '@/images';

import { explainTransactions } from '../transactions';

/** Opens the article about a card's transactions. */
export function ExplainButton() {
  // The button gets the wrapped `press`, not `explainTransactions` itself, so each tap passes
  // through the hook.
  const { press } = useGuardedPress(explainTransactions);
  return (
    <Touchable accessibilityRole="button" onPress={press} style={styles.button}>
      <Picture name="iconQuestionGray" />
      <Text style={styles.text}>说明</Text>
    </Touchable>
  );
}

/**
 * `height: '100%'` makes the whole height of the parent tappable.
 */
const styles = StyleSheet.create({
  button: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(4), paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(26), color: Colors.text4 },
});
