import { lineName, type Road } from './road';

/** How the oil standard of a dispatch is set: typed, typed for a route, or one of the route's own standards. */
type FillWay = { name: string; value: number };

export const fillWays: readonly FillWay[] = [
  { value: 1, name: '输入油耗' },
  { value: 2, name: '选择路线并输入油耗' },
  { value: 3, name: '选择路线标准油耗' },
];

/** The route and the oil standard, in litres per 100 km, as a form holds them. */
export type OilChoice = {
  standardFillWay?: Partial<FillWay> | null;
  roadId?: string;
  roadName?: string;
  standardOilConsumption?: string | number | null;
  /** The chosen one of the route's standards. */
  oilId?: string;
};

/** A newly picked way, or none, starts without route and standard. */
export const withWay = (standardFillWay?: FillWay): OilChoice => ({
  standardFillWay,
  roadId: '',
  roadName: '',
  standardOilConsumption: '',
  oilId: '',
});

/** Another route: its own standards are others, a typed one stays. */
export const withRoad = (choice: OilChoice, road: Road): OilChoice =>
  road.id === choice.roadId
    ? choice
    : {
        ...choice,
        roadId: road.id ?? '',
        roadName: lineName(road),
        oilId: '',
        ...(choice.standardFillWay?.value === 3 && { standardOilConsumption: '' }),
      };

/** What the chosen way still asks for; empty when nothing is missing. */
export function missingOil({ standardFillWay, roadId, standardOilConsumption }: OilChoice) {
  const way = standardFillWay?.value;
  if (way !== 2 && way !== 3) return '';
  if (!roadId) return '请选择路线';
  if (standardOilConsumption) return '';
  return way === 2 ? '请输入油耗标准' : '请选择油耗标准';
}
