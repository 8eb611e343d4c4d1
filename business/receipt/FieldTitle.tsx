/*
 * Lays out the heading line of a form field: the title with an optional star, a note, and the
 * caller's own content at the right end.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type FieldTitleProps = {
  title?: string;
  /** Shown after the title, in small type. */
  note?: string;
  /**
   * Only adds the star; nothing here checks the field's value.
   */
  required?: boolean;
  /** Shown at the right end. */
  children?: ReactNode;
};

export const FieldTitle = ({ title, note, required, children }: FieldTitleProps) => (
  <View style={styles.row}>
    <Text style={styles.title}>
      {required ? <Text style={styles.star}>* </Text> : null}
      {title}
    </Text>
    {note ? <Text style={styles.note}>{note}</Text> : null}
    <View style={styles.right}>{children}</View>
  </View>
);

/**
 * `flexShrink` lets a long title wrap before it pushes the note and the children out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: px2dp(44), marginBottom: px2dp(16) },
  title: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  star: { color: Colors.danger4 },
  note: { marginLeft: px2dp(8), fontSize: px2dp(24), color: Colors.text3 },
  right: { marginLeft: 'auto' },
});
