import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { type BusinessData, store } from '@/app/stores';

import { recordIn } from './recordIn';

export type PlatformMessage = {
  messageNo: string;
  messageTitle?: string;
  /** Plain text. */
  messageContent?: string;
  createTime?: string;
  /** Empty while unread. */
  readTime?: string | null;
  /** JSON text of what the message is about. */
  extralJson?: string; // sic
};

/** What a verification notice is about: a fuel report, an expense, or a waybill with its receipt. */
type Verified = { typeParentCode: string; id: string; transportNo: string };

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escaped = (text = '') => text.replace(/[&<>"']/g, (sign) => entities[sign]);

const receiptDone = 4;

async function openReceipt({ id, transportNo }: Partial<Verified>) {
  const reply = await api.supply.getTransportDetaill<{ receiptState?: { code?: number } }>({ transportId: id });
  if (!reply.success) return tip(reply.msg);
  if (reply.data?.receiptState?.code === receiptDone) return tip('此回单已完成，无需重新上传');
  goTo('ReceiptEdit', { routerFrom: '', transportNo });
}

function openVerified(about: Partial<Verified>) {
  const { typeParentCode, id } = about;
  const routerFrom = 'MessageCenterList';
  if (typeParentCode === 'receipt') return openReceipt(about);
  if (typeParentCode === 'oilCost' || typeParentCode === 'ureaCost') {
    return goTo('DriverAddOilReportDetail', { detail: { costOilId: id }, routerFrom });
  }
  goTo('DriverExpenseReportDetail', { detail: { costVerifyId: id }, routerFrom });
}

/** Opens what a message is about, or the message itself as an article. */
export function openMessage(groupCode: string, { messageTitle, messageContent, extralJson }: PlatformMessage) {
  if (groupCode === 'soure' || groupCode === 'SOURE_NOTICE') {
    const about = recordIn<BusinessData>(extralJson);
    return about && store.messageCenterStore.goTo(about);
  }
  if (groupCode === 'VERIFY_NOTICE') {
    const about = recordIn<Verified>(extralJson);
    return about && openVerified(about);
  }
  goTo('CustAgreement', { title: messageTitle, content: `<p>${escaped(messageContent)}</p>` });
}
