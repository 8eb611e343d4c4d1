import { useState } from 'react';

import { isBalanceLow, type OilSubCard } from './records';
import { SubCard, type SubCardProps } from './SubCard';
import { openAllocationFormIfAllowed, recallBalance, type SubCardServices, toggleCardState } from './subCardActions';

/** How sub-cards are shown to the manager of their account, and what the manager can do with them. */
export type CardManagement = Pick<SubCardProps, 'title' | 'label' | 'balanceLabel' | 'noHolderText'> & {
  /** Where recalled money goes. The question in the dialog ends with this text, such as "企业账户中". */
  recallDestinationText?: string;
  /**
   * Whether money can be allocated to a card only after a user has been assigned to the card. True by default, but
   * never applies to vehicle cards.
   */
  needsHolder?: boolean;
  /** Whether a card's balance is running low. */
  isBalanceLow?: (card: OilSubCard) => boolean;
  services: SubCardServices;
  /** Whether the user may manage a card. Other cards are read-only. */
  canManage?: (card: OilSubCard) => boolean;
  openAllocationForm: (card: OilSubCard) => unknown;
  openRecords: (card: OilSubCard) => unknown;
  /** Returns a function that changes the card's user, or undefined if that is not possible here. */
  getHolderPressHandler?: (card: OilSubCard) => (() => unknown) | undefined;
};

type ManagedCardProps = CardManagement & { card: OilSubCard };

/** A sub-card with the buttons for the manager of its account. */
export function ManagedCard({ card, services, ...props }: ManagedCardProps) {
  const [, setSwitchCount] = useState(0);
  const canManage = props.canManage?.(card) ?? true;
  const openRecords = () => props.openRecords(card);
  return (
    <SubCard
      card={card}
      title={props.title}
      label={props.label}
      balanceLabel={props.balanceLabel}
      noHolderText={props.noHolderText}
      isBalanceLow={(props.isBalanceLow ?? isBalanceLow)(card)}
      onHolderPress={props.getHolderPressHandler?.(card)}
      buttons={[
        canManage && {
          text: '余额收回',
          onClick: () => recallBalance(card, services, { openRecords, target: props.recallDestinationText }),
        },
        canManage && {
          text: '拨油',
          onClick: () =>
            openAllocationFormIfAllowed(card, services, () => props.openAllocationForm(card), props.needsHolder),
        },
        { text: '明细', onClick: openRecords },
        canManage && {
          text: card.state?.code === 1 ? '禁用' : '启用',
          onClick: () => toggleCardState(card, services, () => setSwitchCount((previous) => previous + 1)),
        },
      ]}
    />
  );
}
