import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { QVHeader, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** The header of both loan home pages. */
export const LendivaHomeHeader = ({ onRecordsPress }: { onRecordsPress: () => unknown }) => (
  <QVHeader
    title="Lendiva"
    titleStyle={styles.title}
    style={styles.header}
    renderRight={() => (
      <Touchable accessibilityRole="button" onPress={onRecordsPress} style={styles.recordsButton}>
        <Picture name="iconTaskBlue" size={px2dp(32)} />
        <Text style={styles.text}>申请记录</Text>
      </Touchable>
    )}
  />
);

const styles = StyleSheet.create({
  header: { borderBottomWidth: 0, backgroundColor: 'transparent' },
  // The padding makes room for the last letter, whose italic shape extends beyond the text box.
  title: { paddingHorizontal: px2dp(8), fontWeight: 'bold', fontStyle: 'italic' },
  recordsButton: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(24),
  },
  text: { fontSize: px2dp(26) },
});
