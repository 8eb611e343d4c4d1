import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { OptionSheet } from '@/common';

import { canValue, type Consignment, type DictEntry, isOpen } from '../consignments';

import { PillButton } from './PillButton';

type BuyerActionsProps = { details: Consignment; onValue: () => void };

/** Buttons for a company that buys trucks: to call the seller and to value the truck. */
export function TruckSaleBuyerActions({ details, onValue }: BuyerActionsProps) {
  if (!isOpen(details)) return null;
  return (
    <View style={styles.row}>
      <PillButton text="联系卖家" onClick={() => _.callPhone(details.createUserMobile)} />
      {canValue(details) ? <PillButton text="进行估价" isMain onClick={onValue} /> : null}
    </View>
  );
}

type OwnerActionsProps = {
  detail: Consignment;
  /** The possible reasons for taking the truck off the list. */
  typeShow: readonly DictEntry[];
  onReloadReasons: () => unknown;
};

/** A button that takes the seller's truck off the list. The seller has to select a reason. */
export function TruckSaleOwnerActions({ detail, typeShow, onReloadReasons }: OwnerActionsProps) {
  const [isAsking, setIsAsking] = useState(false);
  if (!isOpen(detail)) return null;

  async function takeOff({ code }: DictEntry) {
    const reply = await api.consignment.outConsignment({ id: detail.id, reason: code });
    tip(reply.success ? '下架成功' : reply.msg);
  }
  function ask() {
    if (typeShow.length) return setIsAsking(true);
    tip('下架原因未加载，请稍后再试');
    onReloadReasons();
  }
  return (
    <View style={styles.row}>
      <PillButton text="下架" onClick={ask} />
      <OptionSheet
        visible={isAsking}
        title="下架原因"
        options={typeShow}
        textOf={({ name }) => name}
        keyOf={({ code }) => code}
        onSelect={takeOff}
        onClose={() => setIsAsking(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(20) },
});
