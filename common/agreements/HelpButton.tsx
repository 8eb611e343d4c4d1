/*
 * Shows a question icon with the label "说明", and on a press hands `articleCode` to `openArticle`,
 * which requests the article and then opens the agreement page or shows a toast.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

import { openArticle } from './openArticle';

/** A header button that opens the platform's article about the page. */
export function HelpButton({ articleCode }: { articleCode: string }) {
  return (
    <Touchable
      accessibilityRole="button"
      dismissesKeyboard
      onPress={() => openArticle(articleCode)}
      style={styles.button}
    >
      <Picture name="iconQuestionGray" />
      <Text style={styles.text}>说明</Text>
    </Touchable>
  );
}

/**
 * The button fills its parent's height, so the touch area is taller than the label.
 */
const styles = StyleSheet.create({
  button: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(4), paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(26), color: Colors.text4 },
});
