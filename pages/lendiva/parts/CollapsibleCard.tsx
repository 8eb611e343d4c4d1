/*
 * Keeps its own open state and mounts the details only while open, so state inside `children` is
 * lost when the card closes.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { listCard, px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

type CollapsibleCardProps = {
  header: ReactNode;
  /**
   * Stays visible below the header whether the card is open or closed.
   */
  summary?: ReactNode;
  children: ReactNode;
  /**
   * Read on the first render only; a later change does not open or close the card.
   */
  initiallyOpen?: boolean;
  onToggle?: (isOpen: boolean) => unknown;
};

/** A card that shows its details when the user taps its header. */
export function CollapsibleCard({ header, summary, children, initiallyOpen = false, onToggle }: CollapsibleCardProps) {
  const [isOpen, setIsOpen] = useState(initiallyOpen);

  // Tells the caller the new state: a tap on a closed card passes true.
  function toggle() {
    setIsOpen(!isOpen);
    onToggle?.(!isOpen);
  }
  return (
    <View style={styles.card}>
      <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <View style={styles.headerContent}>{header}</View>
        <Picture name={isOpen ? 'iconTop' : 'iconBottom'} />
      </Touchable>
      {summary}
      {isOpen && children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center' },
  headerContent: { flex: 1, gap: px2dp(6) },
});
