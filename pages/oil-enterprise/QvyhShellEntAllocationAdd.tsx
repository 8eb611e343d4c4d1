/*
 * Holds the chosen receiver for a shared transfer form and adds the two company ids when the form
 * sends its fields: the user's own company pays and the receiver gets the money.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { api } from '@/app/api';
import { goTo, pushPage, useDeviceResult } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { Receiver } from './apiTypes';
import { EnterpriseTransferPage } from './parts/EnterpriseTransferPage';

/** Transfers money from the Shell account to another company. */
export const QvyhShellEntAllocationAdd = observer(function QvyhShellEntAllocationAdd() {
  const { enterpriseId: outEnterpriseId } = useStore().userStore.enterpriseInfo;
  const [receiver, setReceiver] = useState<Receiver>();
  // The selection page sends its choice under this same event name, so both strings must change
  // together. Until then the receiver is undefined.
  useDeviceResult('getEnterpriseInfo', setReceiver);
  return (
    <EnterpriseTransferPage
      receiverName={receiver?.entName}
      openReceiverSelection={() => goTo('QvyhShellEntRechargeEnterprise', { item: receiver })}
      send={(transfer) =>
        api.energy.entTransferAdd({ ...transfer, outEnterpriseId, inEnterpriseId: receiver?.enterpriseId })
      }
      openRecords={() => pushPage('QvyhShellEntAllocationRecord')}
    />
  );
});
