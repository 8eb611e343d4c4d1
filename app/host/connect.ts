import type { Point } from './datum';
import type { RegionCodes } from './places';

type MapTarget = { lat?: number; lon?: number; name?: string; targetAppName?: string };

/** What this layer needs from the app above it; the root hands it over at start. */
export type AppServices = {
  /** Shows a short notice. */
  tip(text: string): void;
  /** Takes the short notice away. */
  endTip(): void;
  /** Shows what the user has to wait for, until it is called without a text. */
  progress(text?: string): void;
  /** Opens a map app with the way to a place. */
  turn2MapApp(target: MapTarget): unknown;
  /** The platform's codes of the region around a point. */
  regionCodes(point: Point): Promise<RegionCodes | undefined>;
};

let app: Partial<AppServices> = {};

export function connectHost(services: Partial<AppServices>) {
  app = { ...app, ...services };
}

export const tip = (text: string) => app.tip?.(text);
export const endTip = () => app.endTip?.();
export const progress = (text?: string) => app.progress?.(text);
export const regionCodes = async (point: Point) => app.regionCodes?.(point);
export const turn2MapApp = (target: MapTarget) => app.turn2MapApp?.(target);
