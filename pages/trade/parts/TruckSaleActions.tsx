import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { OptionSheet, showResult } from '@/common';

import { canSubmitValuation, type DictEntry, isForSale, type UsedTruck } from '../usedTrucks';

import { PillButton } from './PillButton';

type BuyerActionsProps = { details: UsedTruck; onValuationPress: () => void };

/** Buttons for a company that buys trucks: to call the seller and to value the truck. */
export function TruckSaleBuyerActions({ details, onValuationPress }: BuyerActionsProps) {
  if (!isForSale(details)) return null;
  return (
    <View style={styles.row}>
      <PillButton text="联系卖家" onClick={() => _.callPhone(details.createUserMobile)} />
      {canSubmitValuation(details) ? <PillButton text="进行估价" isPrimary onClick={onValuationPress} /> : null}
    </View>
  );
}

type OwnerActionsProps = {
  detail: UsedTruck;
  /** The possible reasons for taking the truck off the list. */
  typeShow: readonly DictEntry[];
  onReloadReasons: () => unknown;
};

/** A button that takes the seller's truck off the list. The seller has to select a reason. */
export function TruckSaleOwnerActions({ detail, typeShow, onReloadReasons }: OwnerActionsProps) {
  const [isReasonSheetOpen, setIsReasonSheetOpen] = useState(false);
  if (!isForSale(detail)) return null;

  async function delistTruck({ code }: DictEntry) {
    const reply = await api.consignment.outConsignment({ id: detail.id, reason: code });
    showResult(reply, '下架成功');
  }
  function openReasonSheet() {
    if (typeShow.length) return setIsReasonSheetOpen(true);
    tip('下架原因未加载，请稍后再试');
    onReloadReasons();
  }
  return (
    <View style={styles.row}>
      <PillButton text="下架" onClick={openReasonSheet} />
      <OptionSheet
        visible={isReasonSheetOpen}
        title="下架原因"
        options={typeShow}
        textOf={({ name }) => name}
        keyOf={({ code }) => code}
        onSelect={delistTruck}
        onClose={() => setIsReasonSheetOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(20) },
});
