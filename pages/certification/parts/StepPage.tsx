import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

type StepPageProps = {
  /** Bars that stay above what scrolls. */
  head?: ReactNode;
  button?: string;
  onSubmit: () => unknown;
  children: ReactNode;
};

/** A form of photos with its one button at the foot. */
export const StepPage = ({ head, button = '提交', onSubmit, children }: StepPageProps) => (
  <View style={styles.page}>
    {head}
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
    <BottomSubmitBar title={button} onSubmit={onSubmit} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { paddingTop: px2dp(20) },
});
