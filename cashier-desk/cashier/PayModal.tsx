/*
 * Shows a payment sheet with a title, one box for each digit of the password and a keypad. The
 * digits belong to the parent: each key press computes the next string from `value` and reports it
 * through `onChange`, and the boxes change only when the parent passes the new `value` back. The
 * boxes show dots instead of digits, and the screen reader label of their container gives only the
 * number typed.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { SlideLayer, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { passwordLength } from '../password';

type PayModalProps = {
  visible: boolean;
  title: string;
  subTitle: string;
  /** The digits typed so far. */
  value: string;
  onChange: (value: string) => void;
  /**
   * Runs both for the close button and when the layer reports that the user wants to go back.
   */
  onClose: () => void;
};

/**
 * Laid out three to a row in this order, so the empty string is a disabled blank that keeps 0 in
 * the middle column. The strings also serve as React keys and have to stay unique.
 */
const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '', '0', '⌫'];

/** Asks for the transaction password on the app's own keypad, so that no keyboard app can learn it. */
export function PayModal({ visible, title, subTitle, value, onChange, onClose }: PayModalProps) {
  // With '12' typed, '3' gives '123' and '⌫' gives '1'. Deleting from an empty value leaves it
  // empty.
  const pressKey = (key: string) => onChange(key === '⌫' ? value.slice(0, -1) : value + key);
  // A box gets a dot while its index is below the length of `value`: after two digits, boxes 0 and
  // 1 are filled.
  return (
    <SlideLayer visible={visible} covers="screen" onBack={onClose}>
      <View accessibilityViewIsModal style={styles.sheet}>
        <Touchable accessibilityRole="button" accessibilityLabel="取消支付" onPress={onClose} style={styles.close}>
          <Picture name="iconCloseBlack" size={px2dp(32)} />
        </Touchable>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subTitle}>{subTitle}</Text>
        <View accessibilityLabel={`已输入${value.length}位`} style={styles.boxes}>
          {Array.from({ length: passwordLength }, (_, index) => (
            <View key={index} style={[styles.box, index > 0 && styles.withDivider]}>
              {index < value.length ? <View style={styles.dot} /> : null}
            </View>
          ))}
        </View>
        <View style={styles.keys}>
          {keys.map((key) => (
            <Touchable
              key={key}
              accessibilityRole="button"
              accessibilityLabel={key === '⌫' ? '删除' : key}
              disabled={!key}
              onPress={() => pressKey(key)}
              style={[styles.key, !/\d/.test(key) && styles.greyKey]}
            >
              <Text style={styles.digit}>{key}</Text>
            </Touchable>
          ))}
        </View>
      </View>
    </SlideLayer>
  );
}

/**
 * Three keys with a basis of 33% take up 99% of the row, which leaves room for the gaps of 1
 * between them; a basis of 34% would wrap after two keys. The grey background of `keys` shows
 * through the gaps as divider lines.
 */
const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: px2dp(28),
    borderTopRightRadius: px2dp(28),
    overflow: 'hidden',
    backgroundColor: '#FFF',
  },
  close: { position: 'absolute', top: 0, left: 0, zIndex: 1, padding: px2dp(36) },
  title: { marginTop: px2dp(32), fontSize: px2dp(32), lineHeight: px2dp(44), color: '#111', textAlign: 'center' },
  subTitle: {
    marginTop: px2dp(28),
    fontSize: px2dp(40),
    lineHeight: px2dp(56),
    fontWeight: 'bold',
    color: '#111',
    textAlign: 'center',
  },
  boxes: {
    flexDirection: 'row',
    alignSelf: 'center',
    marginVertical: px2dp(44),
    borderWidth: 1,
    borderColor: '#CCC',
    borderRadius: px2dp(12),
  },
  box: { width: px2dp(96), height: px2dp(96), alignItems: 'center', justifyContent: 'center' },
  withDivider: { borderLeftWidth: 1, borderLeftColor: '#E5E5E5' },
  dot: { width: px2dp(20), height: px2dp(20), borderRadius: px2dp(10), backgroundColor: '#111' },
  keys: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '#DDD', gap: 1, paddingTop: 1 },
  key: {
    flexBasis: '33%',
    flexGrow: 1,
    height: px2dp(104),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFF',
  },
  greyKey: { backgroundColor: '#EFEFEF' },
  digit: { fontSize: px2dp(44), color: '#111' },
});
