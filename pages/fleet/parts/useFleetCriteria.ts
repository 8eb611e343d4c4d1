import { useEffect, useState } from 'react';

import {
  allSelectedNames,
  type Criteria,
  type CriteriaSearch,
  emptyCriteria,
  useVehicleCriteria,
} from '@/business/vehicles';

import { keepFavourite, loadFavourite } from '../favourite';

/** Manages which groups of vehicles are selected in the fleet's filter, and the manager's favourite selection. */
export function useFleetCriteria(search: CriteriaSearch) {
  const { criteria, setCriteria, submit, reset, retry } = useVehicleCriteria(search);
  const [favourite, setFavourite] = useState<Criteria>();
  const refreshFavourite = () => loadFavourite().then((kept) => kept && setFavourite(kept));
  useEffect(() => void refreshFavourite(), []);

  async function keep(chosen: Criteria) {
    await keepFavourite(chosen);
    await refreshFavourite();
  }

  return {
    groups: criteria.fleetNamesOptions,
    retry,
    toggle: (name: string) =>
      setCriteria((previous) => ({
        ...previous,
        fleetNamesOptions: previous.fleetNamesOptions.map((group) =>
          group.name === name ? { ...group, checked: !group.checked } : group,
        ),
      })),
    submit: () => submit(),
    reset,
    favourite: favourite ? allSelectedNames(favourite).join(',') : '',
    keep: () => keep(criteria),
    forget: () => keep(emptyCriteria),
    applyFavourite: () => favourite && submit(favourite),
  };
}
