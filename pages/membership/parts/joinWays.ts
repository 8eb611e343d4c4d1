import { goTo } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';
import { iconAssets } from '@/images';

import type { JoinWay } from '../routes';

import type { Choice } from './ChoicePage';

export const ways = {
  scan: { code: 1, value: '扫码' },
  name: { code: 2, value: '名称搜索' },
  phone: { code: 3, value: '手机搜索' },
} satisfies Record<string, JoinWay>;

export const wayColors = { scan: Colors.warning4, name: Colors.primary4, phone: Colors.success2 };
const icons = { scan: iconAssets.iconQrCodeWhite, name: iconAssets.iconSearchWhite, phone: iconAssets.iconPhoneWhite };

/** Opens the scanner or one of the two search pages, depending on how the user wants to find the company to join. */
function openWay(type: JoinWay, joinType?: string) {
  if (type.code === ways.scan.code) store.authorityStore.goToAndLogin('QRCodeScanCAV');
  else if (type.code === ways.name.code) goTo('JoinEnterpriseList', { joinType, type });
  else goTo('JoinMobileSearch', { joinType, type });
}

/** Returns the card for one way to find a company. */
export const cardOf = (way: keyof typeof ways, words: Choice['words'], text: string, joinType?: string): Choice => ({
  words,
  text,
  icon: icons[way],
  circle: wayColors[way],
  onChoose: () => openWay(ways[way], joinType),
});
