/*
 * Stacks an icon above the state's name, both styled by the state's code. An application without a
 * state renders nothing.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import { Text } from '@/common';
import { Picture } from '@/images';

import { applicantStateStyleOf } from '../states';

/** Shows the state of an application to its applicant. */
export function StateBadge({ state }: { state?: EnumValue | null }) {
  if (!state) return null;
  // Codes without a style of their own get a grey icon and grey text, so an unfamiliar state still
  // shows its name.
  const { icon, color } = applicantStateStyleOf(state.code);
  return (
    <View style={styles.badge}>
      <Picture name={icon} size={px2dp(40)} />
      <Text style={[styles.text, { color }]}>{state.name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { minWidth: px2dp(110), alignItems: 'center', gap: px2dp(8) },
  text: { fontSize: px2dp(24), lineHeight: px2dp(34), fontWeight: 'bold' },
});
