/*
 * Holds the options of a vehicle filter and runs the caller's search with the checked ones. The
 * groups are requested on mount, while the two state lists start empty and arrive through
 * `setCriteria` or a `filterSearch` event. A submit searches and then broadcasts the options. The
 * event handler only stores what it receives and sends nothing, so synchronised filters don't
 * trigger each other endlessly.
 */
import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { msg, useBusEvent } from '@/app/navigation';

import {
  createOptionsUpdater,
  emptyCriteria,
  getAllSelectedNames,
  getSelectedCodes,
  getSelectedNames,
  uncheckAll,
} from './criteria';

type Codes = (string | number)[];
export type CriteriaSearchHandler = (carStateCodes: Codes, deviceStateCodes: Codes, groupNames: string[]) => unknown;

/**
 * Manages the selection in a vehicle filter. All filters on this page, and on pages further down the stack, stay in
 * sync.
 */
export function useVehicleCriteria(search: CriteriaSearchHandler) {
  const [criteria, setCriteria] = useState(emptyCriteria);
  const [hasFailed, setHasFailed] = useState(false);

  async function loadGroups() {
    const { success, data } = await api.supply.queryAllFleet({});
    setHasFailed(!success);
    const groups = (data ?? []).map((name) => ({ name }));
    // The updater works on the latest state, so changes made while the request was running are
    // kept. After a failure the old groups remain.
    if (success) setCriteria(createOptionsUpdater('fleetNamesOptions', groups));
  }
  useEffect(() => void loadGroups(), []);

  useBusEvent('filterSearch', ({ carStateOptions, equipmentStateOptions, fleetNamesOptions }) => {
    // An empty list is accepted, because only a missing one is falsy.
    if (!carStateOptions || !equipmentStateOptions || !fleetNamesOptions) return;
    setCriteria({ carStateOptions, equipmentStateOptions, fleetNamesOptions });
  });

  // The default is the criteria of the current render. A caller that has just called `setCriteria`
  // must pass the new value, or the search uses the old one.
  function submit(newCriteria = criteria) {
    search(
      getSelectedCodes(newCriteria.carStateOptions),
      getSelectedCodes(newCriteria.equipmentStateOptions),
      getSelectedNames(newCriteria.fleetNamesOptions),
    );
    msg.emit('filterSearch', {
      ...newCriteria,
      carStateArr: getSelectedNames(newCriteria.carStateOptions),
      equipmentStateArr: getSelectedNames(newCriteria.equipmentStateOptions),
      fleetNamesArr: getSelectedNames(newCriteria.fleetNamesOptions),
      isShowHistory: getAllSelectedNames(newCriteria).length > 0,
    });
  }
  const reset = () =>
    submit({
      carStateOptions: uncheckAll(criteria.carStateOptions),
      equipmentStateOptions: uncheckAll(criteria.equipmentStateOptions),
      fleetNamesOptions: uncheckAll(criteria.fleetNamesOptions),
    });
  return {
    criteria,
    setCriteria,
    submit,
    reset,
    /** Set only if the groups failed to load. */
    retry: hasFailed ? loadGroups : undefined,
  };
}
