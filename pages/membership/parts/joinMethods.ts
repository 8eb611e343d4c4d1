import { goTo } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { iconAssets } from '@/images';

import type { JoinMethod } from '../routes';

import type { Option } from './OptionsPage';

export const joinMethods = {
  scan: { code: 1, value: '扫码' },
  name: { code: 2, value: '名称搜索' },
  phone: { code: 3, value: '手机搜索' },
} satisfies Record<string, JoinMethod>;

export const methodColors = { scan: Colors.warning4, name: Colors.primary4, phone: Colors.success2 };
const methodIcons = {
  scan: iconAssets.iconQrCodeWhite,
  name: iconAssets.iconSearchWhite,
  phone: iconAssets.iconPhoneWhite,
};

/** Opens the scanner or one of the two search pages, depending on how the user wants to find the company to join. */
function openJoinPage(type: JoinMethod, joinType?: string) {
  if (type.code === joinMethods.scan.code) store.authorityStore.goToAndLogin('QRCodeScanCAV');
  else if (type.code === joinMethods.name.code) goTo('JoinEnterpriseList', { joinType, type });
  else goTo('JoinMobileSearch', { joinType, type });
}

/** Returns the option for one method of finding a company. */
export const createJoinOption = (
  method: keyof typeof joinMethods,
  titleParts: Option['titleParts'],
  text: string,
  joinType?: string,
): Option => ({
  titleParts,
  text,
  icon: methodIcons[method],
  circleColor: methodColors[method],
  onSelect: () => openJoinPage(joinMethods[method], joinType),
});
