import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type BlockProps = {
  title: string;
  /** Shown to the right of the title. */
  headerRight?: ReactNode;
  children: ReactNode;
};

/** A white card with a title, for one part of a record. */
export const Block = ({ title, headerRight, children }: BlockProps) => (
  <View style={styles.block}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {headerRight}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: px2dp(24),
    paddingBottom: px2dp(20),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  head: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
});
