/*
 * Combines the filter's vehicle groups with a favourite selection that is loaded and saved
 * separately. The current criteria live in `useVehicleCriteria`; the favourite is kept here.
 */
import { useEffect, useState } from 'react';

import {
  type CriteriaSearchHandler,
  emptyCriteria,
  getAllSelectedNames,
  useVehicleCriteria,
  type VehicleCriteria,
} from '@/business/vehicles';

import { loadFavouriteCriteria, saveFavouriteCriteria } from '../favourite';

/** Manages which groups of vehicles are selected in the fleet's filter, and the manager's favourite selection. */
export function useFleetCriteria(search: CriteriaSearchHandler) {
  const { criteria, setCriteria, submit, reset, retry } = useVehicleCriteria(search);
  const [favourite, setFavourite] = useState<VehicleCriteria>();
  // If nothing comes back, the favourite already shown stays.
  const reloadFavourite = () =>
    loadFavouriteCriteria().then((savedFavourite) => savedFavourite && setFavourite(savedFavourite));
  useEffect(() => void reloadFavourite(), []);

  // Reads the favourite back after saving, so the label follows what was stored. If saving throws,
  // the reload is skipped.
  async function updateFavourite(newFavourite: VehicleCriteria) {
    await saveFavouriteCriteria(newFavourite);
    await reloadFavourite();
  }

  return {
    groups: criteria.fleetNamesOptions,
    retry,
    toggleGroup: (name: string) =>
      setCriteria((previous) => ({
        ...previous,
        fleetNamesOptions: previous.fleetNamesOptions.map((group) =>
          group.name === name ? { ...group, checked: !group.checked } : group,
        ),
      })),
    // The wrapper drops any argument, such as a press event, which `submit` would otherwise take
    // as criteria.
    submit: () => submit(),
    reset,
    favouriteLabel: favourite ? getAllSelectedNames(favourite).join(',') : '',
    saveAsFavourite: () => updateFavourite(criteria),
    clearFavourite: () => updateFavourite(emptyCriteria),
    // Does nothing until a favourite has loaded.
    applyFavourite: () => favourite && submit(favourite),
  };
}
