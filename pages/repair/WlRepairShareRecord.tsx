/*
 * Feeds the common share list with the routed card, the usage calculation and the request that
 * revokes a share, and opens the sharing form for the same card.
 */
import { useEffect } from 'react';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, msg, type ScreenProps } from '@/app/navigation';
import { ShareRecordPage } from '@/business/cards';

import { shareUsageOf } from './ownerCards';

/** Shows who the vehicle owner shares a repair card with. */
export function WlRepairShareRecord({ route }: ScreenProps<'WlRepairShareRecord'>) {
  const { cardData } = route.params;
  // The empty dependency list ties the event to the closing of the page, not to each render.
  // `WlRepairCardDetails` reloads its card on it.
  useEffect(() => () => msg.emit('setUpWlRepairQrCodeInterval'), []);
  return (
    <ShareRecordPage
      card={cardData}
      {...lists.repair.pageOwnerAuthorization}
      getUsage={shareUsageOf}
      revoke={api.repair.recycling}
      revokeWarning="检修卡回收后，该用户将无法再次使用检修卡"
      shareButtonText="共享检修卡"
      onShare={() => goTo('WlRepairShareAuthorize', { cardData })}
    />
  );
}
