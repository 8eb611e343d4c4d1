import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { hidesErrorTip, tip, useBusResult, useOnAppReturn, useOnFocus } from '@/app/navigation';
import { requireData } from '@/app/request';

import type { OilPermission } from './parts/CanOilStatusMask';
import { isOrganisation, type PetroAccount } from './records';

type OilSystem = { systemState?: boolean; alterMsg?: string };
type PetroCard = {
  /** Null if the platform has no current account for the driver. */
  account?: PetroAccount | null;
  permission?: OilPermission;
  system?: OilSystem;
  failed?: boolean;
};

/** Loads the driver's current account for PetroChina stations, and whether they can pay with it at the moment. */
export function usePetroCard() {
  const [card, setCard] = useState<PetroCard>({});
  const put = (change: PetroCard) => setCard((previous) => ({ ...previous, ...change }));
  const turn = useRef(0);

  async function askPermission(account = card.account) {
    if (!account || isOrganisation(account)) return;
    const { userAccountId } = account;
    const reply = await api.rebate.queryCanOilStatus<OilPermission>({ userAccountId });
    if (!reply.success) {
      put({ failed: true });
      // If no reply arrived, no toast is needed: the user has already seen a message, unless this was a background
      // request.
      return reply.code ? tip(reply.msg) : undefined;
    }
    // If the platform returns no data, refuelling is allowed.
    const permission = reply.data ?? { resultData: true };
    setCard((previous) => (previous.account?.userAccountId === userAccountId ? { ...previous, permission } : previous));
  }

  async function load() {
    const mine = ++turn.current;
    const [account, system] = await Promise.all([
      api.fuel.queryCurrentOilCardInfo<PetroAccount | null>({}),
      requireData(api.rebate.querySystemNormal<OilSystem>()),
    ]);
    if (mine !== turn.current) return;
    if (!account.success || !system.success) {
      if (!hidesErrorTip()) tip(account.success ? system.msg : account.msg);
      return put({ failed: true });
    }
    const current = account.data?.userAccountId ? account.data : null;
    setCard(({ account: former, permission }) => ({
      account: current,
      system: system.data,
      permission: former?.userAccountId === current?.userAccountId ? permission : undefined,
    }));
    await askPermission(current);
  }
  useOnFocus(load);
  useOnAppReturn(load);

  // The driver has just selected a different account on another page. The pay code of the previous account must no
  // longer be shown.
  useBusResult('currentEnterpriseSelect', () => {
    turn.current++;
    setCard(({ system }) => ({ system }));
  });
  return { ...card, load, askPermission };
}
