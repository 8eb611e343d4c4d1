/*
 * Lays out a form in which only `children` scroll; `header` and the submit button lie outside the
 * scroll view and stay visible.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

type PhotoFormPageProps = {
  /** Shown above the scrolling content. */
  header?: ReactNode;
  buttonText?: string;
  /**
   * Called without arguments, so the parent must hold the form's values and validate them itself.
   */
  onSubmit: () => unknown;
  children: ReactNode;
};

/** A form for photos, with one button at the bottom. */
export const PhotoFormPage = ({ header, buttonText = '提交', onSubmit, children }: PhotoFormPageProps) => (
  <View style={styles.page}>
    {header}
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <BottomSubmitBar title={buttonText} onSubmit={onSubmit} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingTop: px2dp(20) },
});
