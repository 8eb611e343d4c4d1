import type { Point } from './datum';
import type { RegionCodes } from './places';

type MapTarget = { lat?: number; lon?: number; name?: string; targetAppName?: string };

/** Functions that this layer needs from the rest of the app. The root passes them at startup. */
export type AppServices = {
  /** Shows a toast. */
  tip(text: string): void;
  hideTip(): void;
  /** Shows a progress message. A call without text hides it. */
  setProgressText(text?: string): void;
  /** Opens a map app with the route to a place. */
  turn2MapApp(target: MapTarget): unknown;
  regionCodes(point: Point): Promise<RegionCodes | undefined>;
};

let app: Partial<AppServices> = {};

export function connectHost(services: Partial<AppServices>) {
  app = { ...app, ...services };
}

export const tip = (text: string) => app.tip?.(text);
export const hideTip = () => app.hideTip?.();
export const setProgressText = (text?: string) => app.setProgressText?.(text);
export const regionCodes = async (point: Point) => app.regionCodes?.(point);
export const turn2MapApp = (target: MapTarget) => app.turn2MapApp?.(target);
