import type { StyleProp, ViewStyle } from 'react-native';

import { Tag } from '@/business/insurance';

import { billStates } from '../bills';

export function BillStateTag({ state = '', style }: { state?: string; style?: StyleProp<ViewStyle> }) {
  const [label, color, backgroundColor] = billStates[state] ?? ['', undefined, '#FFFFFF'];
  return <Tag label={label} style={[{ backgroundColor }, style]} labelStyle={{ color }} />;
}
