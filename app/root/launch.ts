import type { Move } from '../navigation/router';

/**
 * The moves that the launch page has requested while no other page was mounted, and the function that mounts the
 * navigator for them.
 */
export const launch: { pendingMoves: Move[]; mountNavigator?: () => void } = { pendingMoves: [] };
