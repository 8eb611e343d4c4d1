import type { Move } from '../navigation/router';

/** The launch screen stands alone until it leads on: where it asked to by then, and who makes way for that. */
export const launch: { steps: Move[]; leadOn?: () => void } = { steps: [] };
