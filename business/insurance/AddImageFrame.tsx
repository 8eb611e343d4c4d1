import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

/** A tile at the end of a row of documents, which lets the user add another document. */
export const AddImageFrame = ({ label, onChecked }: { label: string; onChecked: () => unknown }) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onChecked} style={styles.tile}>
    <Picture name="base-icon-plus" color={Colors.text3} size={px2dp(48)} />
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    width: px2dp(150),
    height: px2dp(150),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
});
