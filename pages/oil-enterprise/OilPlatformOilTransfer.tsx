/*
 * Collects what an allocation from the PetroChina account needs besides the cards and amounts: a
 * required purpose and an optional road. `AllocationPage` draws the form and receives the balance,
 * the extra fields, their check and the send function as props. The selected purpose and road live
 * in this component and are merged with the cards only when `send` runs. A `card` in the route
 * params means a single allocation, and its absence a batch.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { px2dp } from '@/app/theme';
import { AllocationPage } from '@/business/oil';
import { FormSelect, showOptionPicker, useServerData } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { AllocationPurpose } from './apiTypes';
import { loadPurposes, toAllocationFields } from './petroChinaCards';

type Road = { name: string; bizCode: string };

async function loadBalance() {
  const reply = await requireData(api.rebate.entAccountDetail());
  // Reduces the account to its balance. A failed reply keeps its other fields, such as the
  // message, but its data is cleared so that both branches have the same shape.
  return reply.success ? { ...reply, data: reply.data.entBalanceMoney } : { ...reply, data: undefined };
}

/** Allocates money from the company's PetroChina account to one or more sub-cards. */
export function OilPlatformOilTransfer({ route }: ScreenProps<'OilPlatformOilTransfer'>) {
  const { card, routeFrom } = route.params;
  const purposes = useServerData(loadPurposes);
  const roads = useServerData(api.fleet.getFinderVO, { parentCode: 'oil_roadLine' });
  const [purpose, setPurpose] = useState<AllocationPurpose>();
  const [road, setRoad] = useState<Road>();

  function openPurposePicker() {
    // An empty list has two causes that need different messages: it is still loading, or there is
    // nothing to select.
    if (!purposes.data?.length) return tip(purposes.loading ? '正在加载，请稍后再选' : '请配置拨油用途');
    // The picker needs a `name`. The other fields are kept, because the selected option is stored
    // as the complete purpose.
    const options = purposes.data.map((item) => ({ ...item, name: item.purposeName }));
    showOptionPicker('拨油用途', options, purpose?.purposeName, setPurpose);
  }
  function openRoadPicker() {
    // Unlike the purpose, a road is optional, so an empty list still opens the picker instead of
    // asking for configuration.
    if (!roads.data && roads.loading) return tip('正在加载，请稍后再选');
    showOptionPicker('选择路线标识', roads.data ?? [], road?.name, setRoad);
  }
  // Passed to the field only while a road is selected. Clearing the road therefore removes the
  // button as well.
  const renderClearButton = () => <ClearButton label="清除路线标识" onClear={() => setRoad(undefined)} />;

  return (
    <AllocationPage
      card={card}
      routeFrom={routeFrom}
      balanceResult={useServerData(loadBalance)}
      openCardSelection={(cardList) => goTo('ChargeDriver', { cardList })}
      extraFields={
        <>
          <FormSelect
            label="拨油用途"
            required
            selected={{ value: purpose?.purposeName }}
            onPress={openPurposePicker}
            onRetry={purposes.failed ? purposes.reload : undefined}
            style={styles.row}
          />
          <FormSelect
            label="路线标识"
            selected={{ value: road?.name }}
            placeholder="请选择路线标识"
            onPress={openRoadPicker}
            onRetry={roads.failed ? roads.reload : undefined}
            renderRight={road && renderClearButton}
            style={styles.row}
          />
        </>
      }
      validateExtraConditions={() => (purpose ? undefined : '请选择拨油用途')}
      send={(cards) => {
        const allocation = toAllocationFields(cards, purpose, road, Boolean(card));
        // The same test as the last argument above, so the shape of the fields and the endpoint
        // always match.
        return card ? api.rebate.distributionByAccountId(allocation) : api.rebate.distributionBatch(allocation);
      }}
      openRecords={() => pushPage('OilPlatformOilTransferRecordEnterprise')}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: px2dp(28) } });
