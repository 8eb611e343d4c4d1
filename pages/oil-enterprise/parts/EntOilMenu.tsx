import type { StyleProp, ViewStyle } from 'react-native';

import { goTo, goToByName } from '@/app/navigation';
import { AccountMenu, type AccountMenuEntry } from '@/business/oil';

/** 0: cards that the company funds through its PetroChina account; 1: cards for the platform's own stations. */
export type AccountKind = 0 | 1;

/** Title, picture and route of each entry. Some entries exist for one kind of card only. */
const menus: Record<AccountKind, readonly AccountMenuEntry[]> = {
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

type EntOilMenuProps = { cur: AccountKind; isOpenEntAccount?: boolean; style?: StyleProp<ViewStyle> };

/**
 * The menu for one type of company fuel card. If the company has no open account, every entry leads to the page where
 * it can apply for one.
 */
export const EntOilMenu = ({ cur, isOpenEntAccount = true, style }: EntOilMenuProps) => (
  <AccountMenu
    entries={menus[cur]}
    onOpen={(route) => (isOpenEntAccount ? goToByName(route) : goTo('OilPlatformQVYHMainLeaflet'))}
    style={style}
  />
);
