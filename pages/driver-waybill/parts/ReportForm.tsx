/*
 * Lays out the report cards in a scrolling list, together with a submit button that doesn't
 * scroll. Props for the cards are passed through unchanged, and each card gets its own position in
 * addition. The children are placed above the scroll area, so they stay in view.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useKeyboardHeight } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import type { Action } from '@/common/buttons/useGuardedPress';
import { BottomSubmitBar } from '@/common/freight/BottomSubmitBar';

import { ReportCard, type ReportCardProps } from './ReportCard';

type ReportFormProps = Omit<ReportCardProps, 'position'> & { onSubmit: Action; children?: ReactNode };

/** Reports one below the other, with the button that sends them all. */
export function ReportForm({ onSubmit, children, ...props }: ReportFormProps) {
  // The keyboard's height is added to the padding below the list, so the last fields can still be
  // scrolled clear of it.
  const keyboard = useKeyboardHeight();
  return (
    <View style={styles.page}>
      {children}
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: px2dp(250) + keyboard }]}
      >
        {props.reports.reports.map((_, position) => (
          <ReportCard key={position} {...props} position={position} />
        ))}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={onSubmit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
