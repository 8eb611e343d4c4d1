import type { Move } from '../navigation/router';

/**
 * Used while there is only the launch page: the moves that it has requested, and the function that mounts the navigator
 * for them.
 */
export const launch: { steps: Move[]; leadOn?: () => void } = { steps: [] };
