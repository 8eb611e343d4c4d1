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
  loadRegionCodes(point: Point): Promise<RegionCodes | undefined>;
};

let appServices: Partial<AppServices> = {};

export function connectHost(services: Partial<AppServices>) {
  appServices = { ...appServices, ...services };
}

export const tip = (text: string) => appServices.tip?.(text);
export const hideTip = () => appServices.hideTip?.();
export const setProgressText = (text?: string) => appServices.setProgressText?.(text);
export const loadRegionCodes = async (point: Point) => appServices.loadRegionCodes?.(point);
export const turn2MapApp = (target: MapTarget) => appServices.turn2MapApp?.(target);
