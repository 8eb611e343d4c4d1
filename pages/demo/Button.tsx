/*
 * Demo page that puts the shared buttons into titled boxes, so that their normal, restyled and
 * disabled looks can be compared. The imported set is renamed to `Buttons` because the page
 * component is itself called `Button`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button as Buttons } from '@/common';

import { Case } from './parts/Case';

/** All buttons in their different states. */
export const Button = () => (
  <View style={styles.page}>
    <Case title="Submit">
      <Buttons.Submit text="Submit" boxStyle={styles.submitButton} btnTextStyle={styles.greenText} />
    </Case>
    <Case title="LongButton">
      <Buttons.LongButton text="LongButton" />
    </Case>
    <Case title="LongSimpleButton，不可用">
      <Buttons.LongSimpleButton text="LongSimpleButton" disabled />
    </Case>
    <Case title="SendButton" row>
      <Buttons.SendButton />
      <Buttons.SendButton text="不可用" disabled />
    </Case>
  </View>
);

/**
 * The radius of 44 is half the height of 88, which makes the ends of the button semicircles.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 16, backgroundColor: Colors.fill4 },
  submitButton: { width: px2dp(600), height: px2dp(88), borderRadius: px2dp(44) },
  greenText: { color: 'green' },
});
