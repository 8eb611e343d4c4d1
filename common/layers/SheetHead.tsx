import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { type Action, useGuardedPress } from '../buttons/useGuardedPress';

export type SheetHeadProps = {
  onClose: () => void;
  title?: string;
  /** Caption of the key at the left, which only closes; an empty one leaves it away. */
  cancel?: string;
  /** The key at the right. The opener closes the sheet when all is well. */
  confirm?: { text?: string; onClick: Action } | false;
};

type HeadKeyProps = { text: string; onClick: Action; main?: boolean };

function HeadKey({ text, onClick, main }: HeadKeyProps) {
  const { busy, press } = useGuardedPress(onClick);
  return (
    <Touchable
      accessibilityRole="button"
      onPress={press}
      style={[styles.key, main && styles.right, busy && styles.dimmed]}
    >
      <Text style={[styles.keyText, main && styles.mainText]}>{text}</Text>
    </Touchable>
  );
}

/** The upper edge of a sheet: its title between the two keys. */
export const SheetHead = ({ title, cancel = '取消', confirm, onClose }: SheetHeadProps) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {cancel ? <HeadKey text={cancel} onClick={onClose} /> : null}
    {confirm ? <HeadKey main text={confirm.text ?? '确定'} onClick={confirm.onClick} /> : null}
  </View>
);

const styles = StyleSheet.create({
  head: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  title: {
    position: 'absolute',
    top: 0,
    left: 72,
    right: 72,
    fontSize: 16,
    lineHeight: 52,
    fontWeight: '600',
    color: Colors.text6,
    textAlign: 'center',
  },
  key: { minWidth: 64, height: 52, paddingHorizontal: 16, justifyContent: 'center' },
  right: { marginLeft: 'auto', alignItems: 'flex-end' },
  dimmed: { opacity: 0.5 },
  keyText: { fontSize: 15, color: Colors.text4 },
  mainText: { fontWeight: '600', color: Colors.primary4 },
});
