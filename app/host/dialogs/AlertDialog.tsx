/*
 * Draws a centred card with an optional title, a text and its buttons over a dimmed page. It keeps
 * no state and doesn't close itself: each button just calls its `onPress`, so the caller has to
 * remove the dialog there. Taps on the backdrop do nothing.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from './Label';

/**
 * `onPress` is the only signal that the caller gets, for confirming as well as cancelling.
 */
type Button = { text: string; onPress(): void };
/**
 * `children` has to be a single string, because a line break in it switches the text from centred
 * to left-aligned. Without `cancelButton`, the confirm button fills the whole row.
 */
type AlertDialogProps = { title?: string; children: string; confirmButton: Button; cancelButton?: Button };

/** A dialog in the middle of the screen, with one or two buttons. */
export const AlertDialog = ({ title, children, confirmButton, cancelButton }: AlertDialogProps) => (
  <View style={styles.backdrop}>
    <View accessibilityRole="alert" style={styles.card}>
      {title ? <Label style={styles.title}>{title}</Label> : null}
      <ScrollView style={styles.body}>
        <Label style={[styles.text, children.includes('\n') && styles.multilineText]}>{children}</Label>
      </ScrollView>
      <View style={styles.buttons}>
        {cancelButton && (
          <Pressable
            accessibilityRole="button"
            onPress={cancelButton.onPress}
            style={[styles.button, styles.cancelButton]}
          >
            <Label style={styles.cancelText}>{cancelButton.text}</Label>
          </Pressable>
        )}
        <Pressable accessibilityRole="button" onPress={confirmButton.onPress} style={styles.button}>
          <Label style={styles.confirmText}>{confirmButton.text}</Label>
        </Pressable>
      </View>
    </View>
  </View>
);

/**
 * The card takes the width that the backdrop's padding leaves, up to 340: a screen 360 wide gives
 * 360 - 2 * 36 = 288. `body` may shrink but not grow, so a short text keeps the card small, and a
 * long one scrolls once the card reaches 80% of the height, with the buttons still visible.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    backgroundColor: 'rgba(0,0,0,0.45)',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 36,
  },
  card: {
    width: '100%',
    maxWidth: 340,
    maxHeight: '80%',
    borderRadius: 12,
    backgroundColor: Colors.fill1,
    paddingTop: 24,
  },
  title: {
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '600',
    textAlign: 'center',
    marginBottom: 12,
    paddingHorizontal: 24,
  },
  body: { flexGrow: 0, flexShrink: 1, paddingHorizontal: 24 },
  text: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  multilineText: { textAlign: 'left' },
  buttons: { flexDirection: 'row', gap: 12, padding: 20, paddingTop: 24 },
  button: {
    flex: 1,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primary4,
  },
  cancelButton: { backgroundColor: Colors.fill4 },
  confirmText: { color: Colors.text1 },
  cancelText: { color: Colors.text5 },
});
