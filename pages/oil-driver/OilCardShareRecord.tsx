/*
 * Sets up the shared record page for one card: the source of its list, the call that revokes a
 * share and the page that starts a new one.
 */
import { useEffect } from 'react';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, msg, type ScreenProps } from '@/app/navigation';
import { ShareRecordPage } from '@/business/cards';

/** Shows who a fuel card is shared with. */
export function OilCardShareRecord({ route }: ScreenProps<'OilCardShareRecord'>) {
  const { cardData } = route.params;
  // The effect does nothing on mount. It only returns a cleanup, so the event goes out when the
  // page unmounts.
  useEffect(() => () => msg.emit('setUpQrCodeInterval'), []);
  return (
    <ShareRecordPage
      card={cardData}
      {...lists.energy.pageOwnerAuthorization}
      revoke={api.oil.recycling}
      revokeWarning="油卡回收后，该用户将无法再次使用油卡加油"
      shareButtonText="共享油卡"
      onShare={() => goTo('AddOilAuthorize', { cardData })}
    />
  );
}
