/*
 * Lays out a card's buttons in a right-aligned row, in the order given, with highlighted colors
 * for those marked `isMain`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';

/**
 * `text` also serves as the React key, so it must be unique within a card.
 */
type CardButton = { text: string; onClick: () => unknown; isMain?: boolean };

/** What can be done with the record of a card. */
export const CardButtons = ({ buttons }: { buttons: readonly CardButton[] }) => (
  <View style={styles.row}>
    {buttons.map(({ text, onClick, isMain }) => (
      <Button.Submit
        key={text}
        text={text}
        onClick={onClick}
        boxStyle={[styles.button, isMain && styles.main]}
        btnTextStyle={[styles.text, isMain && styles.mainText]}
      />
    ))}
  </View>
);

/**
 * The radius of 34 is half the height of 68, which makes the button ends fully round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(16), marginTop: px2dp(20) },
  button: { width: px2dp(164), height: px2dp(68), borderRadius: px2dp(34), backgroundColor: Colors.fill4 },
  main: { backgroundColor: Colors.primary4 },
  text: { fontSize: px2dp(26), color: Colors.text5 },
  mainText: { color: Colors.text1 },
});
