import { useState } from 'react';

import { api } from '@/app/api';
import { goTo, goToNamed, type ScreenProps, tip } from '@/app/navigation';
import { needed } from '@/app/request';
import { _, Loading, useServerData } from '@/common';
import { LoadFailed } from '@/common/loading/LoadFailed';
import { type AccountEntry, AccountFigure, AccountHome, AccountMenu } from '@/common/oil';

type Account = { entBalanceMoney?: number | string; rebate?: number | string };

/** Title, picture and route of each entry; some are there for one kind of card only. */
const menus: Record<0 | 1, readonly AccountEntry[]> = {
  0: [
    ['子卡管理', 'iconOilSub', 'OilPlatformOilTransferManage'],
    ['拨油管理', 'iconBoyouOrange', 'OilPlatformOilTransferRecordEnterprise'],
    ['机构管理', 'iconOrgBlue', 'OilPlatFormOrgManageList'],
    ['账户明细', 'iconOilMingxi', 'BalanceChangeRecord'],
    ['核销记录', 'iconHexiaoRecord', 'OilPlatformWriteOffRecordEnterprise'],
    ['企业拨油', 'iconEntBoyou', 'OilAllocationRecordEnterprise'],
  ],
  1: [
    ['子卡管理', 'iconOilSub', 'OilPlatformOilTransferManageQvyz'],
    ['拨油管理', 'iconBoyouOrange', 'OilDisplacementRecordQvyh'],
    ['油卡明细', 'iconOilMingxi', 'BalanceChangeRecordQvyz'],
    ['核销记录', 'iconHexiaoRecord', 'OilPlatformWriteOffRecordEnterpriseQvyz'],
  ],
};

/** Whether the enterprise's account at the oil company is open, and what it holds; newly asked at each return. */
function useAccount() {
  const [isOpen, setIsOpen] = useState<boolean>();
  const [account, setAccount] = useState<Account>();
  const [isLoading, setIsLoading] = useState(true);

  async function load() {
    const opened = await api.rebate.entAccountIsOpen<unknown>();
    if (opened.success) setIsOpen(Boolean(opened.data));
    if (opened.data) {
      const detail = await needed(api.rebate.entAccountDetail<Account>());
      if (detail.success) setAccount(detail.data);
      else tip(detail.msg);
    }
    setIsLoading(false);
  }
  return { isOpen, account, isLoading, load };
}

const figureText = (amount?: number | string) => (amount ? _.formatPrice(amount) : '--');

const WriteOffTotal = () => {
  const { data } = useServerData(() => api.energy.verificationStatistics<{ verificationTotal?: number | string }>({}));
  return <AccountFigure caption="核销总额 (元)" amount={figureText(data?.verificationTotal)} />;
};

/** The enterprise's home of one kind of fuel card: what the account holds, and the way to everything else. */
export function OilQvyhMiddle({ route }: ScreenProps<'OilQvyhMiddle'>) {
  const cur = Number(route.params.cur) === 1 ? 1 : 0;
  const { isOpen, account, isLoading, load } = useAccount();

  const figure = cur ? (
    <WriteOffTotal />
  ) : (
    <AccountFigure
      caption="账户余额 (元)"
      amount={figureText(account?.entBalanceMoney)}
      action={isOpen && { text: '充值', onClick: () => goTo('OilPlatformOilRecharge', { rebate: account?.rebate }) }}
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
      {!isLoading && isOpen !== undefined ? (
        <AccountMenu
          entries={menus[cur]}
          open={(route) => (isOpen ? goToNamed(route) : goTo('OilPlatformQVYHMainLeaflet'))}
        />
      ) : null}
    </AccountHome>
  );
}
