/*
 * Draws the plate keyboard as a header row above a wrapping grid of keys and reports taps through
 * callbacks. Its only state is which of two character sets the grid shows. A tap on a character
 * selects the digits and letters and hands the character to the caller, while the left header
 * button toggles the sets by hand. The typed text stays with the caller, so the grid neither
 * follows deletions nor knows how long the plate is.
 */
import { type ReactNode, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

/**
 * Spreading a string yields one array entry per character. Each character serves as label,
 * reported value and React key, so a character must not occur twice in the same string.
 */
const PROVINCE_CELLS = [...'京津晋冀蒙辽吉黑沪苏浙皖闽赣鲁豫鄂湘粤桂琼渝川贵云藏陕甘青宁新'];
const NUM__CELLS = [...'1234567890ABCDEFGHIJKLMNOPQRSTUVWXYZ挂'];

/**
 * Exported because the layer around the keyboard fills its inset with the same colour.
 */
export const keyboardColor = '#E1E3E7';

export type QVVehicleKeyBordViewProps = {
  onKeyDown: (key: string) => unknown;
  onKeyDelete: () => unknown;
  onClose?: () => unknown;
  /** Replaces the close button. */
  renderHeaderRight?: () => ReactNode;
};

type KeyboardHeaderButtonProps = { icon: PictureSource; text: string; onPress?: () => unknown };

/**
 * The wrapper calls `onPress` without the press event, and a button without a handler simply does
 * nothing.
 */
const KeyboardHeaderButton = ({ icon, text, onPress }: KeyboardHeaderButtonProps) => (
  <Touchable accessibilityRole="button" hitSlop={6} onPress={() => onPress?.()} style={styles.headerButton}>
    <Picture source={icon} size={px2dp(32)} />
    <Text style={styles.headerButtonText}>{text}</Text>
  </Touchable>
);

/**
 * A keyboard for plate numbers: first the provinces, then digits and letters. It only reports the tapped keys and does
 * not store the plate number.
 */
export function QVVehicleKeyBordView({
  onKeyDown,
  onKeyDelete,
  onClose,
  renderHeaderRight,
}: QVVehicleKeyBordViewProps) {
  // Deleting does not change this: after the last character is deleted, the grid still shows
  // digits and letters until the user switches back.
  const [showsProvinces, setShowsProvinces] = useState(true);
  const keyStyle = [styles.key, !showsProvinces && styles.narrowKey];

  // Runs for both sets. After 京 the grid shows digits and letters; after a digit the state is
  // already false and stays so. A user who goes back to the provinces to pick another one is again
  // moved on after one tap.
  function handleKeyPress(key: string) {
    setShowsProvinces(false);
    onKeyDown(key);
  }

  // If `renderHeaderRight` is given, nothing in this view calls `onClose`, so the replacement has
  // to offer its own way to close.
  return (
    <View style={styles.keyboard}>
      <View style={styles.header}>
        <KeyboardHeaderButton
          icon={iconAssets.iconSwitchCoffee}
          text="切换键盘"
          onPress={() => setShowsProvinces(!showsProvinces)}
        />
        {renderHeaderRight ? (
          renderHeaderRight()
        ) : (
          <KeyboardHeaderButton icon={iconAssets.iconCloseCoffee} text="关闭" onPress={onClose} />
        )}
      </View>
      <View style={styles.keys}>
        {(showsProvinces ? PROVINCE_CELLS : NUM__CELLS).map((key) => (
          <Touchable key={key} accessibilityRole="button" onPress={() => handleKeyPress(key)} style={keyStyle}>
            <Text style={styles.keyText}>{key}</Text>
          </Touchable>
        ))}
        <Touchable accessibilityRole="button" accessibilityLabel="删除" onPress={onKeyDelete} style={keyStyle}>
          <Picture source={iconAssets.icon_delete_square_gray} size={px2dp(42)} />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The key widths fit the grid, whose inner width is 750 - 2 × 10 = 730. Nine province keys take 9
 * × 74 + 8 × 6 = 714, and ten narrow keys take 10 × 66 + 9 × 6 = 714 too. With the delete key,
 * both sets fill four rows: 32 keys in nines, 38 in tens. Four rows need 32 + 4 × 90 + 3 × 12 =
 * 428 of the height of 500, so the height stays the same when the set changes.
 */
const styles = StyleSheet.create({
  keyboard: { width: '100%', backgroundColor: keyboardColor },
  header: {
    height: px2dp(72),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
    borderTopWidth: 1 / PixelRatio.get(),
    borderTopColor: '#E6E6E6',
  },
  headerButton: { height: px2dp(72), flexDirection: 'row', alignItems: 'center' },
  headerButtonText: { marginLeft: px2dp(8), fontSize: px2dp(24), color: Colors.text3 },
  keys: {
    alignSelf: 'center',
    width: px2dp(750),
    height: px2dp(500),
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignContent: 'flex-start',
    columnGap: px2dp(6),
    rowGap: px2dp(12),
    paddingTop: px2dp(32),
    paddingHorizontal: px2dp(10),
  },
  key: {
    width: px2dp(74),
    height: px2dp(90),
    borderRadius: px2dp(8),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.fill1,
    boxShadow: '0 1px 1px rgba(17,17,17,0.12)',
  },
  narrowKey: { width: px2dp(66) },
  keyText: { fontSize: px2dp(34), color: Colors.text6 },
});
