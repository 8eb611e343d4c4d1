import { runInAction } from 'mobx';
import { observer, useLocalObservable } from 'mobx-react-lite';
import { useState } from 'react';

import { tip } from '@/app/navigation';
import { OptionSheet } from '@/common';

import { ServiceChargeSettleFilter } from './ServiceChargeSettleFilter';
import { type ListFrame, partiesFor, type PartyOption } from './SettlementList';

const everybody: PartyOption = { name: '全部', val: '' };

/** The list of service fees, with its filter at the top. */
export const FilteredServiceCharges = observer(function FilteredServiceCharges({
  total,
  onFilter,
  children,
}: ListFrame) {
  const host = useLocalObservable(() => ({
    isFilterSelectShow: false,
    carrier: undefined as PartyOption | undefined,
    startTime: '',
    endTime: '',
  }));
  const set = (change: Partial<typeof host>) => runInAction(() => Object.assign(host, change));
  const [carriers, setCarriers] = useState<PartyOption[]>();

  async function showPicker() {
    const found = await partiesFor('Publish')();
    if (!found) return tip('承运方加载失败，请重试');
    if (found.length) setCarriers([everybody, ...found]);
    else tip('暂无可选企业');
  }
  function apply() {
    const { carrier, startTime, endTime } = host;
    set({ isFilterSelectShow: false });
    onFilter({ party: carrier?.val || undefined, startTime, endTime });
  }
  return (
    <>
      <ServiceChargeSettleFilter
        // Always shown, because this component also contains the list.
        isFilterShow
        isFilterSelectShow={host.isFilterSelectShow}
        total={total}
        carrier={host.carrier?.name}
        startTime={host.startTime}
        endTime={host.endTime}
        // Ignore `isFilterShow`, which the filter sets to false when its drawer closes.
        onChange={(field, value) => field in host && set({ [field]: value })}
        onClickSearchText={() => set({ isFilterSelectShow: !host.isFilterSelectShow })}
        showPicker={showPicker}
        search={apply}
      >
        {children}
      </ServiceChargeSettleFilter>
      <OptionSheet
        visible={Boolean(carriers)}
        title="选择承运方"
        options={carriers ?? []}
        textOf={({ name }) => name}
        keyOf={({ val }) => val}
        selected={host.carrier?.val ?? ''}
        onSelect={(carrier) => set({ carrier })}
        onClose={() => setCarriers(undefined)}
      />
    </>
  );
});
