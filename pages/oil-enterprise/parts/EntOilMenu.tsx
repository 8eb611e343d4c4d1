import type { StyleProp, ViewStyle } from 'react-native';

import { goTo, goToNamed } from '@/app/navigation';
import { type AccountEntry, AccountMenu } from '@/business/oil';

/** 0: the card that the enterprise charges at the oil company; 1: the card of the platform's own stations. */
export type AccountKind = 0 | 1;

/** Title, picture and route of each entry; some are there for one kind of card only. */
const menus: Record<AccountKind, readonly AccountEntry[]> = {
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

/** What an enterprise does with its fuel cards of one kind; without an open account every way leads to the application. */
export const EntOilMenu = ({ cur, isOpenEntAccount = true, style }: EntOilMenuProps) => (
  <AccountMenu
    entries={menus[cur]}
    open={(route) => (isOpenEntAccount ? goToNamed(route) : goTo('OilPlatformQVYHMainLeaflet'))}
    style={style}
  />
);
