import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { hidesErrorTip, tip, useBusResult, useOnAppReturn, useOnFocus } from '@/app/navigation';
import { requireData } from '@/app/request';

import type { RefuelPermission, SystemStatus } from './apiTypes';
import { isOrganisationAccount, type PetroChinaAccount } from './records';

type PetroChinaCard = {
  /** Null if the platform has no current account for the driver. */
  account?: PetroChinaAccount | null;
  permissionStatus?: RefuelPermission;
  systemStatus?: SystemStatus;
  failed?: boolean;
};

/** Loads the driver's current account for PetroChina stations, and whether they can pay with it at the moment. */
export function usePetroChinaCard() {
  const [card, setCard] = useState<PetroChinaCard>({});
  const updateCard = (change: PetroChinaCard) => setCard((previous) => ({ ...previous, ...change }));
  const requestIdRef = useRef(0);

  async function loadPermission(account = card.account) {
    if (!account || isOrganisationAccount(account)) return;
    const { userAccountId } = account;
    const reply = await api.rebate.queryCanOilStatus({ userAccountId });
    if (!reply.success) {
      updateCard({ failed: true });
      // If no reply arrived, no toast is needed: the user has already seen a message, unless this was a background
      // request.
      return reply.isLost ? undefined : tip(reply.msg);
    }
    // If the platform returns no data, refuelling is allowed.
    const permissionStatus = reply.data ?? { resultData: true };
    setCard((previous) =>
      previous.account?.userAccountId === userAccountId ? { ...previous, permissionStatus } : previous,
    );
  }

  async function load() {
    const requestId = ++requestIdRef.current;
    const [accountReply, systemReply] = await Promise.all([
      api.fuel.queryCurrentOilCardInfo({}),
      requireData(api.rebate.querySystemNormal()),
    ]);
    if (requestId !== requestIdRef.current) return;
    if (!accountReply.success || !systemReply.success) {
      if (!hidesErrorTip()) tip(accountReply.success ? systemReply.msg : accountReply.msg);
      return updateCard({ failed: true });
    }
    const currentAccount = accountReply.data?.userAccountId ? accountReply.data : null;
    setCard(({ account: previousAccount, permissionStatus }) => ({
      account: currentAccount,
      systemStatus: systemReply.data,
      permissionStatus: previousAccount?.userAccountId === currentAccount?.userAccountId ? permissionStatus : undefined,
    }));
    await loadPermission(currentAccount);
  }
  useOnFocus(load);
  useOnAppReturn(load);

  // The driver has just selected a different account on another page. The pay code of the previous account must no
  // longer be shown.
  useBusResult('currentEnterpriseSelect', () => {
    requestIdRef.current++;
    setCard(({ systemStatus }) => ({ systemStatus }));
  });
  return { ...card, load, loadPermission };
}
