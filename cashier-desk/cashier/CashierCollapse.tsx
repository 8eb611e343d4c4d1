import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

type CashierCollapseProps = {
  /** Whether the panel starts collapsed. */
  isCollapsed?: boolean;
  /** Shown below the header while the rest is collapsed. */
  collapsedSubContent?: ReactNode;
  /** Renders the header, which has to call `toggle` when it is tapped. */
  renderHeadLeft: (toggle: () => void) => ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A panel whose content can be collapsed. */
export function CashierCollapse({ isCollapsed = false, collapsedSubContent, ...panel }: CashierCollapseProps) {
  const [isFolded, setIsFolded] = useState(isCollapsed);
  const toggle = () => setIsFolded(!isFolded);
  return (
    <View style={panel.style}>
      <View style={styles.head}>
        <View style={styles.left}>{panel.renderHeadLeft(toggle)}</View>
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={isFolded ? '展开' : '收起'}
          hitSlop={12}
          onPress={toggle}
        >
          <Picture name={isFolded ? 'iconBottom' : 'iconTop'} size={px2dp(28)} />
        </Touchable>
      </View>
      {isFolded ? collapsedSubContent : panel.children}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  left: { flex: 1 },
});
