import { Tag } from '@/business/insurance';

import type { Coded } from '../application';
import { policyColors } from '../policies';

export function PolicyTag({ state }: { state?: Coded | null }) {
  const [backgroundColor, color] = policyColors(state);
  return state?.name ? <Tag label={state.name} style={{ backgroundColor }} labelStyle={{ color }} /> : null;
}
