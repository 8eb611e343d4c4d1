import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { goTo, openAbove, type ScreenProps, tip } from '@/app/navigation';
import { needed } from '@/app/request';
import { px2dp } from '@/app/theme';
import { FormSelect, Picker, Touchable, useServerData } from '@/common';
import { AllocationPage } from '@/common/oil';
import { Picture } from '@/images';

import { allocationOf, loadPurposes } from './petroCards';

type Road = { name: string; bizCode: string };

/** Turns the wheel through some texts; the position of the taken one comes back. */
function choose(title: string, texts: string[], onChoose: (position: number) => void) {
  Picker.init({
    pickerTitleText: title,
    pickerData: texts,
    pickerConfirmBtnText: '确定',
    pickerCancelBtnText: '取消',
    onPickerConfirm: (_, [position]) => onChoose(position),
  });
  Picker.show();
}

/** Gives money of the account at the oil company to one sub-card or several. */
export function OilPlatformOilTransfer({ route }: ScreenProps<'OilPlatformOilTransfer'>) {
  const { card, routeFrom } = route.params;
  const { data: purposes, failed: arePurposesLost, run: askPurposes } = useServerData(loadPurposes);
  const {
    data: roads,
    failed: areRoadsLost,
    run: askRoads,
  } = useServerData(() => api.fleet.getFinderVO<Road[] | null>({ parentCode: 'oil_roadLine' }));
  const [purposeAt, setPurposeAt] = useState<number>();
  const [roadAt, setRoadAt] = useState<number>();
  const purpose = purposes?.[purposeAt ?? -1];
  const road = roads?.[roadAt ?? -1];

  async function loadBalance() {
    const reply = await needed(api.rebate.entAccountDetail<{ entBalanceMoney?: number | string }>());
    return reply.success ? { ...reply, data: reply.data.entBalanceMoney } : { ...reply, data: undefined };
  }
  function choosePurpose() {
    if (!purposes?.length) return tip('请配置拨油用途');
    const names = purposes.map(({ purposeName }) => purposeName);
    choose('拨油用途', names, setPurposeAt);
  }
  const chooseRoad = () => {
    const names = (roads ?? []).map(({ name }) => name);
    choose('选择路线标识', names, setRoadAt);
  };
  const clearRoad = (
    // Stands in a button, which cannot hold another one.
    <Touchable accessibilityLabel="清除路线标识" hitSlop={12} onPress={() => setRoadAt(undefined)}>
      <Picture name="iconClearGray" style={styles.clear} />
    </Touchable>
  );

  return (
    <AllocationPage
      card={card}
      routeFrom={routeFrom}
      loadBalance={loadBalance}
      pickCards={(cardList) => goTo('ChargeDriver', { cardList })}
      terms={
        <>
          <FormSelect
            label="拨油用途"
            required
            selected={{ value: purpose?.purposeName }}
            onPress={choosePurpose}
            retry={arePurposesLost ? askPurposes : undefined}
            style={styles.row}
          />
          <FormSelect
            label="路线标识"
            selected={{ value: road?.name }}
            placeholder="请选择路线标识"
            onPress={chooseRoad}
            retry={areRoadsLost ? askRoads : undefined}
            renderRight={road ? () => clearRoad : undefined}
            style={styles.row}
          />
        </>
      }
      missingTerm={() => (purpose ? undefined : '请选择拨油用途')}
      send={(cards) => {
        const allocation = allocationOf(cards, purpose, road, Boolean(card));
        return card ? api.rebate.distributionByAccountId(allocation) : api.rebate.distributionBatch(allocation);
      }}
      seeRecords={() => openAbove('OilPlatformOilTransferRecordEnterprise')}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: px2dp(28) }, clear: { marginLeft: 6 } });
