/*
 * Loads the balances of both Shell accounts with one request and shows the one that `cur` selects,
 * above the menu for that account. Menu entries open their page with the same `cur`, so the
 * following pages stay on the chosen account.
 */
import { api } from '@/app/api';
import { goTo, goToByName, type ScreenProps } from '@/app/navigation';
import { AccountHome, AccountMenu, type AccountMenuEntry, HeadlineAmount } from '@/business/oil';
import { _, useServerData } from '@/common';

const menu: readonly AccountMenuEntry[] = [
  ['子卡管理', 'iconOilSub', 'QvyhShellEntCardList'],
  ['拨油管理', 'iconBoyouOrange', 'QvyhShellEntOilTransferRecord'], // sic
  ['订单管理', 'iconOrgBlue', 'QvyhShellEntRiteOffRecord'],
  ['账户明细', 'iconOilMingxi', 'QvyhShellEntChangeRecord'], // sic
  ['企业拨油', 'iconEntBoyou', 'QvyhShellEntAllocationRecord'], // sic
];
/**
 * Leads to the same record pages as `menu`, but to the card list for Chengdu, and has no entry for
 * 企业拨油.
 */
const regionalMenu: readonly AccountMenuEntry[] = [
  ['子卡管理', 'iconOilSub', 'QvyhShellEntCardListChengdu'],
  ['拨油管理', 'iconOrgBlue', 'QvyhShellEntOilTransferRecord'],
  ['账户明细', 'iconHexiaoRecord', 'QvyhShellEntChangeRecord'], // sic
  ['订单管理', 'iconEntBoyou', 'QvyhShellEntRiteOffRecord'], // sic
];

/** The home page of the company's normal Shell account, or of its separate one for Chengdu. */
export function QvyhShellEntMain({ route }: ScreenProps<'QvyhShellEntMain'>) {
  const { cur } = route.params;
  const { data, reload } = useServerData(api.energy.entAccountDetail);
  // There is no data before the first reply, so both balances are undefined and show as --.
  const { entBalanceMoney, inEntBalanceMoney } = data ?? {};
  // Only the internal account offers a top-up. A `cur` other than 0 or 1 shows no headline, but
  // still gets the regional menu.
  const balance =
    cur === 0 ? (
      <HeadlineAmount caption="账户余额 (元)" amount={entBalanceMoney ? _.formatPrice(entBalanceMoney) : '--'} />
    ) : cur === 1 ? (
      <HeadlineAmount
        caption="内部账户余额 (元)"
        amount={String(inEntBalanceMoney ?? '--')}
        action={{ text: '内部账户充值', onClick: () => goTo('QvyhShellEntRecharge') }}
      />
    ) : null;
  return (
    <AccountHome picture="shellBgEnt" pictureHeight={603} onRefresh={reload} headline={balance}>
      <AccountMenu entries={cur === 0 ? menu : regionalMenu} onOpen={(name) => goToByName(name, { cur })} />
    </AccountHome>
  );
}
