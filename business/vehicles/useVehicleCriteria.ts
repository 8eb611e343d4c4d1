import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { msg, useBusEvent } from '@/app/navigation';

import { codesOf, namesOf, noCriteria, offering, summaryOf, uncheckedOf } from './criteria';

type Codes = (string | number)[];
export type CriteriaSearch = (carStates: Codes, deviceStates: Codes, groups: string[]) => unknown;

/**
 * Manages the selection in a vehicle filter. All filters on this page, and on pages further down the stack, stay in
 * sync.
 */
export function useVehicleCriteria(search: CriteriaSearch) {
  const [criteria, setCriteria] = useState(noCriteria);
  const [isLost, setIsLost] = useState(false);

  async function loadGroups() {
    const { success, data } = await api.supply.queryAllFleet<string[] | null>({});
    setIsLost(!success);
    const groups = (data ?? []).map((name) => ({ name }));
    if (success) setCriteria(offering('fleetNamesOptions', groups));
  }
  useEffect(() => void loadGroups(), []);

  useBusEvent('filterSearch', ({ carStateOptions, equipmentStateOptions, fleetNamesOptions }) => {
    if (!carStateOptions || !equipmentStateOptions || !fleetNamesOptions) return;
    setCriteria({ carStateOptions, equipmentStateOptions, fleetNamesOptions });
  });

  function submit(chosen = criteria) {
    search(codesOf(chosen.carStateOptions), codesOf(chosen.equipmentStateOptions), namesOf(chosen.fleetNamesOptions));
    msg.emit('filterSearch', {
      ...chosen,
      carStateArr: namesOf(chosen.carStateOptions),
      equipmentStateArr: namesOf(chosen.equipmentStateOptions),
      fleetNamesArr: namesOf(chosen.fleetNamesOptions),
      isShowHistory: summaryOf(chosen).length > 0,
    });
  }
  const reset = () =>
    submit({
      carStateOptions: uncheckedOf(criteria.carStateOptions),
      equipmentStateOptions: uncheckedOf(criteria.equipmentStateOptions),
      fleetNamesOptions: uncheckedOf(criteria.fleetNamesOptions),
    });
  return {
    criteria,
    setCriteria,
    submit,
    reset,
    /** Set only if the groups failed to load. */
    retry: isLost ? loadGroups : undefined,
  };
}
