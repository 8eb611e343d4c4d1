/*
 * Shows the transactions of the card passed in the route and turns each record into the properties
 * of a list row. The shared page does the listing, while this code supplies the source, the filter
 * options, the request fields and the row mapping. Leaving the page sends a bus event that makes
 * the card's pay code page replace its code.
 */
import { useEffect } from 'react';

import { lists } from '@/app/api/tables/lists';
import { goTo, msg, type ScreenProps } from '@/app/navigation';
import { CardTransactionPage, dateForm, type PopOption } from '@/business/cards';
import { iconAssets } from '@/images';

import { type CardTransaction, explanationArticleCode, formatSignedAmount, isExpense, titleOf } from './transactions';

/**
 * pageSize comes after the spread so that it overrides a page size in the shared definition.
 */
const list = {
  ...lists.energy.pageTransaction,
  pageSize: 15,
} as const;

const options: PopOption[] = [
  { id: 0, text: '全部', icon: iconAssets.iconAllOil, activateIcon: iconAssets.iconAllOilActivate },
  { id: 1, text: '核销', icon: iconAssets.iconConsumeOil, activateIcon: iconAssets.iconConsumeOilActivate },
  { id: 2, text: '拨油', icon: iconAssets.iconConfigOil, activateIcon: iconAssets.iconIssueOilActivate },
  { id: 3, text: '配油', icon: iconAssets.iconIssueOil, activateIcon: iconAssets.iconConfigOilActivate },
];

function toRowProps(transaction: CardTransaction) {
  const { pumpOilNo, transactionType, state, money, createTime } = transaction;
  // Number() accepts the type as a number or as text. Type '1' with a pump number opens details,
  // but type '1' with an empty pump number gives a row that can't be tapped.
  const hasDetails = Number(transactionType) === 1 && pumpOilNo;
  // The non-null assertion holds because this function is handed out only when hasDetails is
  // truthy, which requires a pump number.
  const openDetails = () =>
    goTo('WriteOffDetails', { pumpOilNo: pumpOilNo!, backRouteName: 'OliCardTransactionsRecord' });
  return {
    title: titleOf(transaction),
    amount: formatSignedAmount(state, money),
    isExpense: isExpense(state),
    time: dateForm(createTime, 'yyyy-MM-dd hh:mm:ss'),
    onClick: hasDetails ? openDetails : undefined,
  };
}

/** The transactions of one fuel card: payments and allocations. */
export function OliCardTransactionsRecord({ route }: ScreenProps<'OliCardTransactionsRecord'>) {
  const { cardData, oilCardType } = route.params;
  // The effect does nothing on mount. It returns a cleanup, so the event is sent once, when the
  // page unmounts.
  useEffect(() => () => msg.emit('setUpQrCodeInterval'), []);
  return (
    <CardTransactionPage
      options={options}
      listSource={list}
      requestFields={{ id: cardData.accountCarownerId, type: oilCardType }}
      toRowProps={toRowProps}
      articleCode={explanationArticleCode}
    />
  );
}
