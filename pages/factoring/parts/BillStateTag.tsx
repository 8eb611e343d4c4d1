/*
 * Looks up the label and colours of a bill's state; a state without an entry gives an empty label
 * on white.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Tag } from '@/business/insurance';

import { billStateBadges } from '../bills';

export function BillStateTag({ state = '', style }: { state?: string; style?: StyleProp<ViewStyle> }) {
  const [label, color, backgroundColor] = billStateBadges[state] ?? ['', undefined, '#FFFFFF'];
  return <Tag label={label} style={[{ backgroundColor }, style]} labelStyle={{ color }} />;
}
