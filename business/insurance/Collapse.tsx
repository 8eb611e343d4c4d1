import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type CollapseProps = {
  /** The header. Tapping a button inside the header does not expand or collapse the card. */
  renderLeft: () => ReactNode;
  /** Whether the card starts expanded, despite the name of this prop. */
  isCollapsed?: boolean;
  children?: ReactNode;
};

/** A card whose body can be collapsed. */
export function Collapse({ renderLeft, isCollapsed = false, children }: CollapseProps) {
  const [isOpen, setIsOpen] = useState(isCollapsed);
  const toggle = () => setIsOpen(!isOpen);
  return (
    <View style={styles.card}>
      <Touchable onPress={toggle} style={styles.head}>
        <View style={styles.left}>{renderLeft()}</View>
        <Touchable
          accessibilityRole="button"
          aria-expanded={isOpen}
          hitSlop={12}
          onPress={toggle}
          style={styles.toggleButton}
        >
          <Text style={styles.text}>{isOpen ? '收起' : '展开'}</Text>
          <Picture name={isOpen ? 'iconSortUp' : 'iconSortDown'} size={px2dp(24)} />
        </Touchable>
      </Touchable>
      {isOpen ? children : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: px2dp(24),
    paddingBottom: px2dp(20),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  head: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', marginBottom: -px2dp(20) },
  left: { flex: 1 },
  toggleButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingVertical: px2dp(16),
    paddingLeft: px2dp(24),
  },
  text: { fontSize: px2dp(24), color: Colors.primary4 },
});
