/*
 * Holds the fields that the user edits in the drawer, separately from the filter that the list
 * uses. Edits arrive through `onChange` and the option sheet and only change `fields`. The list
 * gets them when `applyFilter` passes them to `onFilter`.
 */
import { runInAction } from 'mobx';
import { observer, useLocalObservable } from 'mobx-react-lite';
import { useState } from 'react';

import { tip } from '@/app/navigation';
import { OptionSheet } from '@/common';

import { ServiceChargeSettleFilter } from './ServiceChargeSettleFilter';
import { createCounterpartyLoader, type ListFilterProps, type PartyOption } from './SettlementList';

/**
 * Its empty `val` equals the sheet's `selectedKey` when no carrier was chosen, so this option is
 * marked as selected at first.
 */
const allCarriersOption: PartyOption = { name: '全部', val: '' };

/** The list of service fees, with its filter at the top. */
export const FilteredServiceCharges = observer(function FilteredServiceCharges({
  total,
  onFilter,
  children,
}: ListFilterProps) {
  // An observable instead of React state, because `applyFilter` can run in the same tap that
  // changed the fields. It then reads the new values, whereas state would still have those of the
  // last render.
  const fields = useLocalObservable(() => ({
    isFilterSelectShow: false,
    carrier: undefined as PartyOption | undefined,
    startTime: '',
    endTime: '',
  }));
  const setFields = (changedFields: Partial<typeof fields>) => runInAction(() => Object.assign(fields, changedFields));
  // Also decides whether the option sheet is visible: undefined means closed.
  const [carriers, setCarriers] = useState<PartyOption[]>();

  async function showPicker() {
    const loadedCarriers = await createCounterpartyLoader('Publish')();
    if (!loadedCarriers) return tip('承运方加载失败，请重试');
    // The check comes before "全部" is added, so a sheet with nothing but that option never opens.
    if (loadedCarriers.length) setCarriers([allCarriersOption, ...loadedCarriers]);
    else tip('暂无可选企业');
  }
  function applyFilter() {
    const { carrier, startTime, endTime } = fields;
    setFields({ isFilterSelectShow: false });
    // `||` turns the empty `val` of "全部" into undefined, so that choice sends no `partyId`. A
    // carrier with `val` "7" is sent as "7".
    onFilter({ partyId: carrier?.val || undefined, startTime, endTime });
  }
  return (
    <>
      <ServiceChargeSettleFilter
        // Always shown, because this component also contains the list.
        isFilterShow
        isFilterSelectShow={fields.isFilterSelectShow}
        total={total}
        carrier={fields.carrier?.name}
        startTime={fields.startTime}
        endTime={fields.endTime}
        // Ignore `isFilterShow`, which the filter sets to false when its drawer closes.
        onChange={(field, value) => field in fields && setFields({ [field]: value })}
        onClickSearchText={() => setFields({ isFilterSelectShow: !fields.isFilterSelectShow })}
        showPicker={showPicker}
        search={applyFilter}
      >
        {children}
      </ServiceChargeSettleFilter>
      <OptionSheet
        visible={Boolean(carriers)}
        title="选择承运方"
        options={carriers ?? []}
        textOf={({ name }) => name}
        keyOf={({ val }) => val}
        selectedKey={fields.carrier?.val ?? ''}
        onSelect={(carrier) => setFields({ carrier })}
        onClose={() => setCarriers(undefined)}
      />
    </>
  );
});
