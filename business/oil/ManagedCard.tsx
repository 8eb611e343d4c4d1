import { useState } from 'react';

import { isLow, type OilSubCard } from './records';
import { SubCard, type SubCardProps } from './SubCard';
import { allocateTo, recallBalance, type SubCardServices, switchCard } from './subCardActions';

/** How sub-cards are shown to the manager of their account, and what the manager can do with them. */
export type Management = Pick<SubCardProps, 'title' | 'label' | 'balanceLabel' | 'nobody'> & {
  /** Where recalled money goes. The question in the dialog ends with this text, such as "企业账户中". */
  recallTarget?: string;
  /**
   * Whether money can be allocated to a card only after a user has been assigned to the card. True by default, but
   * never applies to vehicle cards.
   */
  needsHolder?: boolean;
  /** Whether a card's balance is running low. */
  isLow?: (card: OilSubCard) => boolean;
  services: SubCardServices;
  /** Whether the user may manage a card. Other cards are read-only. */
  mayManage?: (card: OilSubCard) => boolean;
  allocate: (card: OilSubCard) => unknown;
  seeRecords: (card: OilSubCard) => unknown;
  /** Returns a function that changes the card's user, or undefined if that is not possible here. */
  assign?: (card: OilSubCard) => (() => unknown) | undefined;
};

type ManagedCardProps = Management & { card: OilSubCard };

/** A sub-card with the buttons for the manager of its account. */
export function ManagedCard({ card, services, ...props }: ManagedCardProps) {
  const [, setSwitches] = useState(0);
  const manages = props.mayManage?.(card) ?? true;
  const seeRecords = () => props.seeRecords(card);
  return (
    <SubCard
      card={card}
      title={props.title}
      label={props.label}
      balanceLabel={props.balanceLabel}
      nobody={props.nobody}
      isLow={(props.isLow ?? isLow)(card)}
      onHolder={props.assign?.(card)}
      buttons={[
        manages && {
          text: '余额收回',
          onClick: () => recallBalance(card, services, { seeRecords, target: props.recallTarget }),
        },
        manages && {
          text: '拨油',
          onClick: () => allocateTo(card, services, () => props.allocate(card), props.needsHolder),
        },
        { text: '明细', onClick: seeRecords },
        manages && {
          text: card.state?.code === 1 ? '禁用' : '启用',
          onClick: () => switchCard(card, services, () => setSwitches((done) => done + 1)),
        },
      ]}
    />
  );
}
