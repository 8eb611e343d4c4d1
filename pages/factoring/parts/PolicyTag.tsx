import { Tag } from '@/business/insurance';

import type { EnumValue } from '../application';
import { policyColors } from '../policies';

export function PolicyTag({ state }: { state?: EnumValue | null }) {
  const [backgroundColor, color] = policyColors(state);
  return state?.name ? <Tag label={state.name} style={{ backgroundColor }} labelStyle={{ color }} /> : null;
}
