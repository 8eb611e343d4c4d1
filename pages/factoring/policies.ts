/*
 * Picks the background and text colours for the state of a policy.
 */
import type { EnumValue } from '@/app/utils';

const colorsByState: Partial<Record<number, readonly [backgroundColor: string, textColor: string]>> = {
  1: ['#EDEDEF', '#A1A1A3'],
  2: ['#E5FCEE', '#66C94C'],
  3: ['#FCE8E8', '#FF2C2C'],
};
/**
 * A missing state or an unlisted code gets the same grey pair as code 1.
 */
export const policyColorsOf = (state?: EnumValue) => colorsByState[state?.code ?? 0] ?? ['#EDEDEF', '#A1A1A3'];
