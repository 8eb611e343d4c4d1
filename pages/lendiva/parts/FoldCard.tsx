/*
 * Keeps its own open state and mounts the details only while open, so whatever `children` hold in
 * state starts afresh at each opening.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { listCard, px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

type FoldCardProps = {
  head: ReactNode;
  /**
   * Shown under the header in both states.
   */
  below?: ReactNode;
  children: ReactNode;
  /**
   * Sets the first state only; later changes to it have no effect.
   */
  startsOpen?: boolean;
  onFold?: (isOpen: boolean) => unknown;
};

/** A card that shows its details when the user taps its header. */
export function FoldCard({ head, below, children, startsOpen = false, onFold }: FoldCardProps) {
  const [isOpen, setIsOpen] = useState(startsOpen);

  // Passes the state that follows the tap, so closing an open card reports false.
  function fold() {
    setIsOpen(!isOpen);
    onFold?.(!isOpen);
  }
  return (
    <View style={styles.card}>
      <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={fold} style={styles.head}>
        <View style={styles.texts}>{head}</View>
        <Picture name={isOpen ? 'iconTop' : 'iconBottom'} />
      </Touchable>
      {below}
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  head: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: px2dp(6) },
});
