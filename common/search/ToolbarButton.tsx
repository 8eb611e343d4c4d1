import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type ToolbarButtonProps = {
  text: string;
  onPress: () => unknown;
  open?: boolean;
  /** The number of active filters. */
  count?: number;
  /** Shows that the list is filtered, without a count. */
  isFiltered?: boolean;
  /** Shows `count` next to the text, or a down arrow if `count` is 0. By default, neither is shown. */
  showsIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A button that starts a search, or opens a filter and shows how many filters are active. */
export function ToolbarButton({
  text,
  onPress,
  open = false,
  count = 0,
  isFiltered = false,
  showsIndicator,
  style,
  textStyle,
}: ToolbarButtonProps) {
  const isActive = open || isFiltered || count > 0;
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={showsIndicator ? open : undefined}
      hitSlop={6}
      dismissesKeyboard
      onPress={onPress}
      style={[styles.button, isActive && styles.active, style]}
    >
      {text ? (
        <Text numberOfLines={1} style={[styles.text, isActive && styles.activeText, textStyle]}>
          {text}
        </Text>
      ) : null}
      {showsIndicator && count > 0 ? (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      ) : null}
      {showsIndicator && !count ? (
        <Picture name={isActive ? 'iconDownBlue' : 'iconDownGray'} size={px2dp(24)} style={styles.arrow} />
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: px2dp(136),
    height: px2dp(63),
    marginLeft: px2dp(16),
    paddingHorizontal: px2dp(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: px2dp(70),
    borderColor: Colors.fill1,
    backgroundColor: Colors.fill1,
  },
  active: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  text: { flexShrink: 1, fontSize: px2dp(28), color: Colors.text5 },
  activeText: { color: Colors.primary4 },
  badge: {
    minWidth: px2dp(32),
    height: px2dp(32),
    marginLeft: px2dp(6),
    paddingHorizontal: px2dp(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(16),
    backgroundColor: Colors.primary4,
  },
  count: { fontSize: px2dp(22), lineHeight: px2dp(32), color: Colors.text1 },
  arrow: { marginLeft: px2dp(4) },
});
