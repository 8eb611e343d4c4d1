import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { QVTag } from './QVTag';

type SelectableTagProps = {
  name?: string;
  isSelected: boolean;
  onPress: () => unknown;
  /** The `type` of the `QVTag` while it is selected. */
  type?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * A tag that can be selected. Tags that are not selected stay light, because with a grey frame they would look
 * disabled.
 */
export const SelectableTag = ({ name, isSelected, onPress, type = 'blue', style }: SelectableTagProps) => (
  <QVTag
    name={name}
    size="small"
    type={isSelected ? type : 'default'}
    onPress={onPress}
    style={[styles.tag, isSelected ? null : styles.unselected, style]}
  />
);

const styles = StyleSheet.create({
  tag: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(12), borderRadius: px2dp(8) },
  unselected: { borderColor: Colors.fill4, backgroundColor: Colors.fill4 },
});
