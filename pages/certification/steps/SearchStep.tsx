/*
 * Lays out a search screen with an optional title and header on top, scrolling content in the
 * middle and a button bar at the bottom. It keeps no state, and the callers decide what the
 * buttons do.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, WideButton } from '@/common';

type SearchStepProps = {
  title?: string;
  /** Shown above the scrolling content. */
  header?: ReactNode;
  onBack: () => void;
  /**
   * If omitted, there is no 下一步 button, as on screens where the user continues by joining a listed
   * company.
   */
  onNext?: () => unknown;
  /**
   * Scrolls between the header and the buttons. Taps on buttons inside it work at once, even while
   * the keyboard is open.
   */
  children?: ReactNode;
};

/** A step that searches for a company. Its 上一步 button returns to the search form or to the choice of search methods. */
export const SearchStep = ({ title, header, onBack, onNext, children }: SearchStepProps) => (
  <View style={styles.content}>
    {title ? <Text style={styles.title}>{title}</Text> : null}
    {header}
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.rows}>
      {children}
    </ScrollView>
    <View style={styles.buttons}>
      <WideButton variant="pale" text="上一步" onClick={onBack} style={styles.button} />
      {onNext ? <WideButton text="下一步" onClick={onNext} style={styles.button} /> : null}
    </View>
  </View>
);

/**
 * `rows` takes the remaining height and so keeps the buttons at the bottom. The buttons share
 * their row equally, and a single one fills it.
 */
const styles = StyleSheet.create({
  content: { flex: 1, marginTop: px2dp(20), backgroundColor: Colors.fill1 },
  title: {
    marginTop: px2dp(32),
    marginBottom: px2dp(16),
    paddingHorizontal: px2dp(30),
    fontSize: px2dp(36),
    lineHeight: px2dp(50),
    fontWeight: 'bold',
  },
  rows: { flex: 1 },
  buttons: { flexDirection: 'row', gap: px2dp(24), paddingVertical: px2dp(16), paddingHorizontal: px2dp(30) },
  button: { flex: 1, width: 'auto' },
});
