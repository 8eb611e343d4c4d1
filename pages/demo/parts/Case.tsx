/*
 * Lays out one gallery entry, a small title above its widgets. The body has the same side padding
 * of 12 as the title unless `fullWidth` removes it, and `row` places the children side by side
 * with wrapping; the two flags can be combined.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { Text } from '@/common';

type CaseProps = { title: string; row?: boolean; fullWidth?: boolean; children: ReactNode };

/** A widget in one of its states, with its name above it. */
export const Case = ({ title, row, fullWidth, children }: CaseProps) => (
  <View style={styles.case}>
    <Text style={styles.title}>{title}</Text>
    <View style={[!fullWidth && styles.body, row && styles.row]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  case: { marginBottom: 14 },
  title: { paddingHorizontal: 12, paddingBottom: 6, fontSize: 12, color: Colors.text3 },
  body: { paddingHorizontal: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
});
