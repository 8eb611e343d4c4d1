/*
 * Lays out a white-space-separated block of a form: a header row with the title and optional
 * content at its right end, then the field itself. It holds no state and no input logic, which
 * stay with the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

type FormSectionProps = {
  title: string;
  /** Smaller text after the title. */
  note?: string;
  /**
   * Only puts a mark before the title. The form has to check the value itself.
   */
  required?: boolean;
  /**
   * Its container reaches px2dp(24) into the section's padding of px2dp(32), so content without
   * padding of its own ends to the right of the field below.
   */
  right?: ReactNode;
  children: ReactNode;
};

/** A form field below its title. */
export const FormSection = ({ title, note, required, right, children }: FormSectionProps) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <Text style={styles.title}>
        {required ? <Text style={styles.requiredMark}>* </Text> : null}
        {title}
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </Text>
      <View style={styles.right}>{right}</View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { marginBottom: px2dp(20), padding: px2dp(32), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text6 },
  requiredMark: { color: Colors.danger4 },
  // Compensate for the padding of the buttons that are shown here.
  right: { marginRight: -px2dp(24) },
  note: { fontSize: px2dp(26), color: Colors.text3 },
});
