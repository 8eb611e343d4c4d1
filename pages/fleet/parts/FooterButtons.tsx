/*
 * Lays out a row of equally wide buttons from a list. `FooterButtons` spreads each entry into a
 * `FooterButton`, which draws the optional icon and switches to red for destructive actions.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * Serves both as the props of one button and as an entry of the `buttons` list.
 */
type FooterButtonProps = { text: string; onClick: () => unknown; icon?: PictureName; isDestructive?: boolean };

function FooterButton({ text, onClick, icon, isDestructive }: FooterButtonProps) {
  return (
    <Touchable
      accessibilityRole="button"
      dismissesKeyboard
      onPress={onClick}
      style={[styles.button, isDestructive && styles.destructiveButton]}
    >
      {icon ? <Picture name={icon} size={px2dp(36)} /> : null}
      <Text style={[styles.text, isDestructive && styles.destructiveText]}>{text}</Text>
    </Touchable>
  );
}

/** A bar of buttons at the bottom of a page. */
export function FooterButtons({ buttons }: { buttons: readonly FooterButtonProps[] }) {
  // The text is the React key, so two buttons in one bar must not share a text.
  return (
    <View style={styles.bar}>
      {buttons.map((button) => (
        <FooterButton key={button.text} {...button} />
      ))}
    </View>
  );
}

/**
 * The radius of 44 is half the button height of 88, which gives round ends; change them together.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: px2dp(24),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  button: {
    flex: 1,
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
    borderWidth: 1,
    borderColor: Colors.primary4,
    borderRadius: px2dp(44),
    backgroundColor: Colors.primary1,
  },
  destructiveButton: { borderColor: '#FFADA2', backgroundColor: '#FFF5F5' },
  text: { fontSize: px2dp(32), color: Colors.primary4 },
  destructiveText: { color: Colors.danger4 },
});
