/*
 * Configures the common transaction page for one card. The card's `type` selects both the list
 * service and the id sent to it, and `toRowProps` turns each transaction into the texts of a row.
 */
import { useEffect } from 'react';

import { lists } from '@/app/api/tables/lists';
import { msg, type ScreenProps } from '@/app/navigation';
import { CardTransactionPage, dateForm, type PopOption } from '@/business/cards';
import { iconAssets } from '@/images';

import { type RepairCardTransaction, titleOf } from './ownerCards';

const defaultIcons = { icon: iconAssets.iconConsumeOil, activateIcon: iconAssets.iconConsumeOilActivate };
/**
 * Ids 1, 3 and 4 equal the `transactionType` codes of the transactions, and 0 is the entry for all
 * of them.
 */
const options: PopOption[] = [
  { id: 0, text: '全部', icon: iconAssets.iconAllOil, activateIcon: iconAssets.iconAllOilActivate },
  { id: 1, text: '核销', ...defaultIcons },
  { id: 3, text: '法人配检修费', ...defaultIcons },
  { id: 4, text: '法人回收余额', icon: iconAssets.iconConfigOil, activateIcon: iconAssets.iconConfigOilActivate },
];

function toRowProps(transaction: RepairCardTransaction) {
  // The sign comes from `state`, not from the transaction type: 35 becomes "-35" in state 2 and
  // "+35" in every other state, also if it is missing.
  const isExpense = transaction.state === 2;
  return {
    title: titleOf(transaction),
    amount: `${isExpense ? '-' : '+'}${transaction.money ?? ''}`,
    isExpense,
    time: dateForm(transaction.createTime, 'yyyy-MM-dd hh:mm:ss'),
    balance: String(transaction.balance ?? ''),
  };
}

/** The deposits to a repair card and the payments with it. */
export function WlRepairTradeRecord({ route }: ScreenProps<'WlRepairTradeRecord'>) {
  const { id, type, accountCarownerId } = route.params.cardData;
  useEffect(() => () => msg.emit('setUpWlRepairQrCodeInterval'), []);
  // The user of somebody else's card sees only their own payments with it.
  const isSharedWithUser = type === 2;
  // Service and id must change together, because the driver list expects the card's own `id` and
  // the owner list its `accountCarownerId`.
  return (
    <CardTransactionPage
      options={options}
      listSource={{ ...lists.repair[isSharedWithUser ? 'pageDriverTransaction' : 'pageTransaction'], pageSize: 15 }}
      requestFields={{ id: isSharedWithUser ? id : accountCarownerId }}
      toRowProps={toRowProps}
    />
  );
}
