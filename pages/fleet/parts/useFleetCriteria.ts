import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { msg, useBusEvent } from '@/app/navigation';

import { type Criteria, keepFavourite, loadFavourite, namesOf, noCriteria, summaryOf, uncheckedOf } from '../favourite';

/** What is chosen in a vehicle filter, and the manager's favourite. All filters of a page keep in step. */
export function useFleetCriteria(search: (criteria: Criteria) => unknown) {
  const [criteria, setCriteria] = useState(noCriteria);
  const [favourite, setFavourite] = useState<Criteria>();
  const refreshFavourite = () => loadFavourite().then((kept) => kept && setFavourite(kept));

  const [isLost, setIsLost] = useState(false);
  async function loadGroups() {
    const { success, data } = await api.supply.queryAllFleet<string[] | null>({});
    setIsLost(!success);
    if (!success) return;
    // What was chosen before they came stays.
    setCriteria((now) => {
      const chosen = namesOf(now.fleetNamesOptions);
      return { ...now, fleetNamesOptions: (data ?? []).map((name) => ({ name, checked: chosen.includes(name) })) };
    });
  }

  useEffect(() => {
    void loadGroups();
    void refreshFavourite();
  }, []);

  // Filters of cargo and of bills announce themselves by the same name, with other fields.
  useBusEvent('filterSearch', (told) => {
    const { carStateOptions, equipmentStateOptions, fleetNamesOptions } = told as Partial<Criteria>;
    if (!carStateOptions || !equipmentStateOptions || !fleetNamesOptions) return;
    setCriteria({ carStateOptions, equipmentStateOptions, fleetNamesOptions });
  });

  function submit(chosen = criteria) {
    search(chosen);
    msg.emit('filterSearch', {
      ...chosen,
      carStateArr: namesOf(chosen.carStateOptions),
      equipmentStateArr: namesOf(chosen.equipmentStateOptions),
      fleetNamesArr: namesOf(chosen.fleetNamesOptions),
      isShowHistory: summaryOf(chosen).length > 0,
    });
  }
  async function keep(chosen: Criteria) {
    await keepFavourite(chosen);
    await refreshFavourite();
  }

  return {
    groups: criteria.fleetNamesOptions,
    /** Only when the groups did not load. */
    retry: isLost ? loadGroups : undefined,
    toggle: (name: string) =>
      setCriteria((now) => ({
        ...now,
        fleetNamesOptions: now.fleetNamesOptions.map((group) =>
          group.name === name ? { ...group, checked: !group.checked } : group,
        ),
      })),
    submit: () => submit(),
    reset: () =>
      submit({
        carStateOptions: uncheckedOf(criteria.carStateOptions),
        equipmentStateOptions: uncheckedOf(criteria.equipmentStateOptions),
        fleetNamesOptions: uncheckedOf(criteria.fleetNamesOptions),
      }),
    favourite: favourite ? summaryOf(favourite).join(',') : '',
    keep: () => keep(criteria),
    forget: () => keep(noCriteria),
    applyFavourite: () => favourite && submit(favourite),
  };
}
