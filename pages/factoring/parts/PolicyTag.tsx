/*
 * Draws a policy's state as a tag coloured by policyColorsOf, or nothing if the state has no name.
 */
import type { EnumValue } from '@/app/utils';
import { Tag } from '@/business/insurance';

import { policyColorsOf } from '../policies';

export function PolicyTag({ state }: { state?: EnumValue }) {
  const [backgroundColor, color] = policyColorsOf(state);
  return state?.name ? <Tag label={state.name} style={{ backgroundColor }} labelStyle={{ color }} /> : null;
}
