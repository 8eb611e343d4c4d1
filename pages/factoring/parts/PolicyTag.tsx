import { Tag } from '@/business/insurance';

import type { EnumValue } from '../application';
import { policyColorsOf } from '../policies';

export function PolicyTag({ state }: { state?: EnumValue | null }) {
  const [backgroundColor, color] = policyColorsOf(state);
  return state?.name ? <Tag label={state.name} style={{ backgroundColor }} labelStyle={{ color }} /> : null;
}
