import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { type Action, useGuardedPress } from '../buttons/useGuardedPress';

export type SheetHeaderProps = {
  onClose: () => void;
  title?: string;
  /** The label of the left button, which only closes the sheet. An empty string hides the button. */
  cancelText?: string;
  /** The right button. The page closes the sheet if the action succeeds. */
  confirmButton?: { text?: string; onClick: Action };
};

type SheetHeaderButtonProps = { text: string; onClick: Action; primary?: boolean };

function SheetHeaderButton({ text, onClick, primary }: SheetHeaderButtonProps) {
  const { busy, press } = useGuardedPress(onClick);
  return (
    <Touchable
      accessibilityRole="button"
      onPress={press}
      style={[styles.button, primary && styles.right, busy && styles.dimmed]}
    >
      <Text style={[styles.buttonText, primary && styles.primaryText]}>{text}</Text>
    </Touchable>
  );
}

/** The header of a sheet: its title between the two buttons. */
export const SheetHeader = ({ title, cancelText = '取消', confirmButton, onClose }: SheetHeaderProps) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {cancelText ? <SheetHeaderButton text={cancelText} onClick={onClose} /> : null}
    {confirmButton ? (
      <SheetHeaderButton primary text={confirmButton.text ?? '确定'} onClick={confirmButton.onClick} />
    ) : null}
  </View>
);

// At least 44, so that the buttons are easy to tap even on narrow phones.
const height = Math.max(44, px2dp(100));

const styles = StyleSheet.create({
  head: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  title: {
    position: 'absolute',
    top: 0,
    left: px2dp(140),
    right: px2dp(140),
    fontSize: px2dp(32),
    lineHeight: height,
    fontWeight: '600',
    color: Colors.text6,
    textAlign: 'center',
  },
  button: { minWidth: px2dp(124), height, paddingHorizontal: px2dp(32), justifyContent: 'center' },
  right: { marginLeft: 'auto', alignItems: 'flex-end' },
  dimmed: { opacity: 0.5 },
  buttonText: { fontSize: px2dp(30), color: Colors.text4 },
  primaryText: { fontWeight: '600', color: Colors.primary4 },
});
