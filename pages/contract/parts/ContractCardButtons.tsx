/*
 * Lays out a card's buttons in a right-aligned row, in the given order. Danger styles come last in
 * the style arrays, so they override the normal colours.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common';

/**
 * `text` also serves as the React key, so it must be unique within a card.
 */
type CardButton = { text: string; onClick: () => unknown; isDanger?: boolean };

/** The action buttons of a card. */
export const ContractCardButtons = ({ buttons }: { buttons: readonly (CardButton | false)[] }) => (
  <View style={styles.row}>
    {buttons.map((button) => {
      // Accepting `false` lets callers write `condition && { … }` directly in the array for
      // buttons that don't apply.
      if (!button) return null;
      const { text, onClick, isDanger } = button;
      return (
        <Button.Submit
          key={text}
          text={text}
          onClick={onClick}
          boxStyle={[styles.button, isDanger && styles.dangerButton]}
          btnStyle={styles.buttonContent}
          btnTextStyle={[styles.text, isDanger && styles.dangerButtonText]}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(16), marginTop: px2dp(24) },
  button: { width: 'auto', height: px2dp(64), borderRadius: px2dp(32), backgroundColor: Colors.primary1 },
  dangerButton: { backgroundColor: Colors.danger1 },
  buttonContent: { paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(26), color: Colors.primary4 },
  dangerButtonText: { color: Colors.danger4 },
});
