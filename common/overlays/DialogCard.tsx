import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp, screenHeight } from '@/app/theme';
import { iconAssets, Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { Submit } from '../buttons/Submit';

import { useAutoFocus } from './useAutoFocus';

export type DialogButton = { text: string; onClick: () => unknown; primary?: boolean; disabled?: boolean };

export type DialogCardProps = {
  title?: string;
  /** Adds a close button next to the title. */
  onClose?: () => void;
  buttons?: DialogButton[];
  /** Whether this is a message on top of everything. In browsers, the focus then stays inside until it closes. */
  isMessage?: boolean;
  children?: ReactNode;
};

/** The white card of every dialog: title, content, and one or two buttons. */
export function DialogCard({ title, onClose, buttons = [], isMessage, children }: DialogCardProps) {
  const { style, ...focusProps } = useAutoFocus(isMessage);
  return (
    <View {...focusProps} style={[styles.card, style]}>
      {title ? <Text style={styles.title}>{title}</Text> : null}
      {onClose ? (
        <Touchable accessibilityLabel="关闭" onPress={onClose} style={styles.close}>
          <Picture source={iconAssets.iconCloseBlack} width={14} height={14} />
        </Touchable>
      ) : null}
      <View style={styles.body}>{children}</View>
      <View style={styles.buttons}>
        {buttons.map(({ text, onClick, primary, disabled }) => (
          <Submit
            key={text}
            text={text}
            onClick={onClick}
            disabled={disabled}
            boxStyle={[styles.button, primary && styles.primary]}
            btnTextStyle={[styles.buttonText, primary && styles.primaryText]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: px2dp(600),
    // Not a percentage: the parent may be only as tall as the card, whose text would then be cut off.
    maxHeight: screenHeight * 0.8,
    borderRadius: 12,
    backgroundColor: Colors.fill1,
    paddingTop: 24,
  },
  title: {
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '600',
    color: Colors.text6,
    textAlign: 'center',
    marginBottom: 12,
    paddingHorizontal: 40,
  },
  close: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { flexShrink: 1, paddingHorizontal: 24 },
  buttons: { flexDirection: 'row', gap: 12, padding: 20, paddingTop: 24 },
  button: { flex: 1, width: undefined, height: 44, borderRadius: 22, backgroundColor: Colors.fill4 },
  primary: { backgroundColor: Colors.primary4 },
  buttonText: { fontSize: 16, color: Colors.text5 },
  primaryText: { color: Colors.text1 },
});
