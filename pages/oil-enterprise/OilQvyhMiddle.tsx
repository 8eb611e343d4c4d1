import { useState } from 'react';

import { api } from '@/app/api';
import { goTo, isUntold, type ScreenProps, tip } from '@/app/navigation';
import { needed } from '@/app/request';
import { _, LoadFailed, Loading, useQuestions } from '@/common';
import { AccountFigure, AccountHome } from '@/common/oil';

import { type AccountKind, EntOilMenu } from './parts/EntOilMenu';

type Account = { entBalanceMoney?: number | string; rebate?: number | string };
type WriteOffs = { verificationTotal?: number | string };

/** Whether the enterprise's account at the oil company is open, and what it holds; newly asked at each return. */
function useAccount(cur: AccountKind) {
  const [isOpen, setIsOpen] = useState<boolean>();
  const [account, setAccount] = useState<Account>();
  const [writeOffs, setWriteOffs] = useState<WriteOffs>();
  const [isLoading, setIsLoading] = useState(true);

  const questions = useQuestions();

  async function loadAccount() {
    const counts = questions.ask('account');
    const opened = await api.rebate.entAccountIsOpen<unknown>();
    if (!counts()) return;
    if (opened.success) setIsOpen(Boolean(opened.data));
    if (!opened.data) return;
    const detail = await needed(api.rebate.entAccountDetail<Account>());
    if (!counts()) return;
    if (detail.success) setAccount(detail.data);
    else if (!isUntold()) tip(detail.msg);
  }
  async function loadWriteOffs() {
    const reply = await api.energy.verificationStatistics<WriteOffs | null>({});
    if (reply.success) setWriteOffs(reply.data ?? {});
    else if (!isUntold()) tip(reply.msg);
  }
  async function load() {
    const counts = questions.ask('all');
    await Promise.all([loadAccount(), cur && loadWriteOffs()]);
    if (counts()) setIsLoading(false);
  }
  return { isOpen, account, writeOffs, isLoading, load };
}

const figureText = (amount?: number | string) => (amount ? _.formatPrice(amount) : '--');

/** The enterprise's home of one kind of fuel card: what the account holds, and the way to everything else. */
export function OilQvyhMiddle({ route }: ScreenProps<'OilQvyhMiddle'>) {
  const cur = Number(route.params.cur) === 1 ? 1 : 0;
  const { isOpen, account, writeOffs, isLoading, load } = useAccount(cur);
  const again = { text: '重新加载', onClick: () => void load() };

  const figure = cur ? (
    <AccountFigure
      caption="核销总额 (元)"
      amount={figureText(writeOffs?.verificationTotal)}
      action={!writeOffs && again}
    />
  ) : (
    <AccountFigure
      caption="账户余额 (元)"
      amount={figureText(account?.entBalanceMoney)}
      action={
        isOpen &&
        (account ? { text: '充值', onClick: () => goTo('OilPlatformOilRecharge', { rebate: account.rebate }) } : again)
      }
    />
  );
  return (
    <AccountHome
      picture={cur ? 'qvyhBgBlue' : isLoading ? 'qvDefauleHeadOrange' : 'qvyhBgOrange'} // sic
      pictureHeight={cur ? 603 : 764}
      onReload={load}
      figure={isLoading ? null : figure}
    >
      {isLoading ? <Loading /> : null}
      {!isLoading && isOpen === undefined ? <LoadFailed onRetry={load} /> : null}
      {!isLoading && isOpen !== undefined ? <EntOilMenu cur={cur} isOpenEntAccount={isOpen} /> : null}
    </AccountHome>
  );
}
