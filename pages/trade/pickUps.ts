import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import type { Amount } from '@/app/utils';

/** The order that a pick-up code belongs to. */
export type PickUpOrder = {
  id: string;
  selfAddressName?: string;
  selfAddressDetail?: string;
  custName?: string;
  custPhone?: string;
  payChannelName?: string;
  goodsUrl?: string | null;
  goodsName?: string;
  skuName?: string;
  skuSpecNames?: string;
  amount?: Amount;
  num?: number;
  payTime?: string | null;
};

/** Opens the order that a buyer's pick-up code belongs to, if there is one. */
export async function openPickUpOrder(verificationCode: string) {
  const reply = await api.home.queryValidCodeInfoWithQRCode({ verificationCode });
  if (!reply.success) return tip(reply.msg);
  if (!reply.data) return tip('未找到该提货码的订单');
  goTo('GoodsCavDetail', { data: reply.data, routerFrom: 'GoodsCavInput' });
}
