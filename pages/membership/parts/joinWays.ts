import { goTo } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors } from '@/app/theme';

import type { JoinWay } from '../routes';

export const ways = {
  scan: { code: 1, value: '扫码' },
  name: { code: 2, value: '名称搜索' },
  phone: { code: 3, value: '手机搜索' },
} satisfies Record<string, JoinWay>;

export const wayColors = { scan: Colors.warning4, name: Colors.primary4, phone: Colors.success2 };

/** Opens the scanner or one of the two searches for the enterprise to join. */
export function openWay(type: JoinWay, joinType?: string) {
  if (type.code === ways.scan.code) store.authorityStore.goToAndLogin('QRCodeScanCAV');
  else if (type.code === ways.name.code) goTo('JoinEnterpriseList', { joinType, type });
  else goTo('JoinMobileSearch', { joinType, type });
}
