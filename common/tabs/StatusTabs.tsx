/*
 * Renders one tab for each source and marks those whose type matches the status from the caller. A
 * tap only calls `changeStatus` with the tab's type, so the selection moves once the caller passes
 * a new status. The look comes from `partStyles`, applied after the base styles here.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { primary4, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type StatusTab<Type> = { tab: string; type: Type };

export type StatusTabsProps<Type> = {
  tabSources: readonly StatusTab<Type>[];
  /** The `type` of the selected tab. The caller stores it. */
  status?: Type | string | number | null;
  /**
   * Also called when the selected tab is tapped again. It receives the original `type`, not the
   * string used for comparing.
   */
  changeStatus?: (type: Type) => unknown;
};

type PartStyles = {
  bar?: StyleProp<ViewStyle>;
  row?: StyleProp<ViewStyle>;
  tab?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
  /**
   * Added after `text` on the selected tab, so it only needs the differences.
   */
  selectedText?: StyleProp<TextStyle>;
  line?: StyleProp<ViewStyle>;
};

/** Tabs that show a status and report taps, but store nothing. The caller decides how they look. */
export const StatusTabs = <Type,>({
  tabSources,
  status,
  changeStatus,
  partStyles,
}: StatusTabsProps<Type> & { partStyles: PartStyles }) => (
  <View accessibilityRole="tablist" style={partStyles.bar}>
    <View style={[styles.row, partStyles.row]}>
      {tabSources.map(({ tab, type }, index) => {
        // Compared as strings, so that a status of '2' selects the tab whose type is the number 2.
        // Types must therefore differ as strings, or several tabs are selected at once.
        const isSelected = String(type) === String(status);
        return (
          <Touchable
            key={index}
            accessibilityRole="tab"
            aria-selected={isSelected}
            activeOpacity={1}
            onPress={() => changeStatus?.(type)}
            style={[styles.tab, partStyles.tab]}
          >
            <Text numberOfLines={1} style={[styles.text, partStyles.text, isSelected && partStyles.selectedText]}>
              {tab}
            </Text>
            {isSelected ? <View style={[styles.line, partStyles.line]} /> : null}
          </Touchable>
        );
      })}
    </View>
  </View>
);

/**
 * `line` has no width of its own, so the caller's `line` style must set one for it to be visible.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: '#fff' },
  tab: { alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: px2dp(32), textAlign: 'center' },
  line: { position: 'absolute', bottom: 0, height: px2dp(6), borderRadius: px2dp(3), backgroundColor: primary4 },
});
