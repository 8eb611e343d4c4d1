import { formatRoadName, type Road } from './road';

/** A way to set the standard fuel consumption of a dispatch. */
type ConsumptionInputMethod = { name: string; value: number };

export const consumptionInputMethods: readonly ConsumptionInputMethod[] = [
  { value: 1, name: '输入油耗' }, // enter the consumption
  { value: 2, name: '选择路线并输入油耗' }, // select a route and enter the consumption
  { value: 3, name: '选择路线标准油耗' }, // select one of the route's own standards
];

/** The route and the standard fuel consumption, in litres per 100 km, as a form stores them. */
export type OilStandardFields = {
  standardFillWay?: Partial<ConsumptionInputMethod> | null;
  roadId?: string;
  roadName?: string;
  standardOilConsumption?: string | number | null;
  /** The id of the standard that was selected for the route. */
  oilId?: string;
};

/**
 * Selects a way to set the standard fuel consumption, or none. Also clears the route and the consumption that were set
 * before.
 */
export const createOilStandardFields = (standardFillWay?: ConsumptionInputMethod): OilStandardFields => ({
  standardFillWay,
  roadId: '',
  roadName: '',
  standardOilConsumption: '',
  oilId: '',
});

/**
 * Selects a route. If it is a different route, clears a fuel consumption that was selected for the previous one, but
 * keeps one that the user has typed.
 */
export const withRoad = (fields: OilStandardFields, road: Road): OilStandardFields =>
  road.id === fields.roadId
    ? fields
    : {
        ...fields,
        roadId: road.id ?? '',
        roadName: formatRoadName(road),
        oilId: '',
        ...(fields.standardFillWay?.value === 3 && { standardOilConsumption: '' }),
      };

/** Returns a message if the route or the fuel consumption is required but missing, otherwise an empty string. */
export function validateOilStandard({ standardFillWay, roadId, standardOilConsumption }: OilStandardFields) {
  const method = standardFillWay?.value;
  if (method !== 2 && method !== 3) return '';
  if (!roadId) return '请选择路线';
  if (standardOilConsumption) return '';
  return method === 2 ? '请输入油耗标准' : '请选择油耗标准';
}
