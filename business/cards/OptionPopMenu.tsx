/*
 * Draws a menu of options over its parent and reports taps through callbacks. It keeps no state:
 * the parent passes the selected id, decides when to mount the menu, and has to unmount it after
 * `optionClick` or `modalClick`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureSource } from '@/images';

/**
 * `id` must be unique within a menu, since it serves both as the React key and to find the
 * selected option.
 */
export type PopOption = { id: number; text: string; icon?: PictureSource; activateIcon?: PictureSource };

type OptionPopMenuProps = {
  optionSource: readonly PopOption[];
  /** Id of the selected option. */
  optionIndex: number;
  /**
   * Also called when the option tapped is the one already selected.
   */
  optionClick: (option: PopOption) => unknown;
  /** Called when the user taps outside the options. */
  modalClick: () => unknown;
  /** Shown at the end of the selected option's row. */
  activationFlag?: PictureSource;
};

/** Options that drop down over a list; the rest of the list is dimmed. */
export const OptionPopMenu = ({ optionSource, optionIndex, activationFlag, ...props }: OptionPopMenuProps) => (
  <View style={styles.layer}>
    {optionSource.map((option) => {
      const isSelected = option.id === optionIndex;
      // The two icons don't stand in for each other: a selected option without `activateIcon`
      // shows no leading icon, even if it has `icon`.
      const icon = isSelected ? option.activateIcon : option.icon;
      return (
        <Touchable
          key={option.id}
          accessibilityRole="radio"
          aria-checked={isSelected}
          onPress={() => props.optionClick(option)}
          style={styles.row}
        >
          {icon ? <Picture source={icon} /> : null}
          <Text style={[styles.text, isSelected && styles.selectedText]}>{option.text}</Text>
          {isSelected && activationFlag ? <Picture source={activationFlag} /> : null}
        </Touchable>
      );
    })}
    <Touchable accessibilityLabel="关闭" activeOpacity={1} onPress={props.modalClick} style={styles.backdrop} />
  </View>
);

/**
 * `layer` covers the whole parent, and `backdrop` stretches over the height that the rows leave
 * free, so a tap below the last row reaches `modalClick`.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  row: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  text: { flex: 1, fontSize: px2dp(30), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
  backdrop: { flex: 1 },
});
