import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, WideButton } from '@/common';

type SearchStepProps = {
  title?: string;
  /** Shown above the scrolling content. */
  field?: ReactNode;
  back: () => void;
  next?: () => unknown;
  children?: ReactNode;
};

/** A page that searches for a company. Its 上一步 button returns to the search form or to the choice of search methods. */
export const SearchStep = ({ title, field, back, next, children }: SearchStepProps) => (
  <View style={styles.page}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {field}
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.rows}>
      {children}
    </ScrollView>
    <View style={styles.bar}>
      <WideButton variant="pale" text="上一步" onClick={back} style={styles.button} />
      {next ? <WideButton text="下一步" onClick={next} style={styles.button} /> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, marginTop: px2dp(20), backgroundColor: Colors.fill1 },
  title: {
    marginTop: px2dp(32),
    marginBottom: px2dp(16),
    paddingHorizontal: px2dp(30),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
  },
  rows: { flex: 1 },
  bar: { flexDirection: 'row', gap: px2dp(24), paddingVertical: px2dp(16), paddingHorizontal: px2dp(30) },
  button: { flex: 1, width: 'auto' },
});
