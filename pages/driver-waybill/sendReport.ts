import { api } from '@/app/api';
import { goBack, goToNamed, returnTo, sendEvent, tip } from '@/app/navigation';
import { withProgress } from '@/common';
import type { ReceiptCard, ReceiptGuide } from '@/common/receipt';

type Side = { send: 'uploadTick' | 'uploadTickLegal' | 'uploadTickCargOwner'; leave: (routerFrom: string) => void };

const driver: Side = {
  send: 'uploadTick',
  leave() {
    // The home may be a new page above this one, and a way back to the sent form would invite to send it again.
    goBack();
    returnTo('CommonPersonTab');
  },
};
const company: Side = { send: 'uploadTickLegal', leave: returnTo };
const owner: Side = {
  send: 'uploadTickCargOwner',
  leave(routerFrom) {
    sendEvent('flist');
    goToNamed(routerFrom);
  },
};
/** Who reports, by the screen from which the form was opened; all others are the driver's own. */
const sides: Record<string, Side | undefined> = {
  TransportOrderMain: company,
  DispatchOrderDetailAndWaybill: company,
  SupplySharingSourceWaybillOrder: owner,
  SupplySharingSourceAndCarriageDetail: owner,
};

type Report = { guide: ReceiptGuide; transportNo?: string; details: ReceiptCard[]; routerFrom?: string };

/** Sends the report of one point and goes back to where the waybill is; after a refusal the form stays as it is. */
export async function sendReport({ guide: { id }, transportNo, details, routerFrom = '' }: Report) {
  const { send, leave } = sides[routerFrom] ?? driver;
  const reply = await withProgress('提交中...', () => api.supply[send]({ id, transportNo, details }));
  if (!reply.success) return tip(reply.msg);
  tip('提交成功');
  leave(routerFrom);
}
