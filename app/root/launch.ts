import type { Move } from '../navigation/router';

/** While the launch screen stands alone: the moves it has asked for, and what draws the navigator for them. */
export const launch: { steps: Move[]; leadOn?: () => void } = { steps: [] };
