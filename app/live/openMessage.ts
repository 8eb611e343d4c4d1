import { api } from '@/app/api';
import { goTo, pushPage, tip } from '@/app/navigation';
import type { BusinessData } from '@/app/stores';
import { parseRecord } from '@/app/utils/parseRecord';

// Opens the right page for a message in a list, a tapped notification, or a group of messages.

export type PlatformMessage = {
  messageNo: string;
  messageTitle?: string;
  /** Plain text. */
  messageContent?: string;
  createTime?: string;
  /** Empty while unread. */
  readTime?: string | null;
  /** The record that the message is about, as JSON. */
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

/** Opens the page for a message about a cargo source or a waybill. */
function openBusiness({ BusinessType, messageType, status, id }: BusinessData, open = goTo) {
  if (BusinessType === 'waybill') open('DriverWayOrder');
  const is = (type: string, kind: string, state: string) =>
    BusinessType === type && String(messageType) === kind && String(status) === state;
  if (is('orderSoure', '1', '1')) open('SupplySharingMyPublish'); // sic
  if (is('orderSoure', '1', '2')) open('SupplySharingReleaseSource', { id, status, type: 'edit' });
  if (is('orderSoure', '2', '1')) open('SupplySharingSourceDetail', { id });
  if (is('sourceNotice', '2', '1')) open('DriverSourceDetail', { id });
}

/**
 * Opens the page for a tapped notification on top of all other pages, because the user may be filling in a form or
 * paying.
 */
export const openFromNotification = (about: BusinessData) => openBusiness(about, pushPage);

/** The groups whose messages are about a record. The messages in all other groups are articles. */
const ways: Partial<Record<string, (about: object) => unknown>> = {
  soure: openBusiness, // sic
  SOURE_NOTICE: openBusiness, // sic
  VERIFY_NOTICE: openVerified,
};
export const isAboutRecord = (groupCode: string) => groupCode in ways;

/** Opens the record that a message is about, or shows the message itself as an article. */
export function openMessage(groupCode: string, { messageTitle, messageContent, extralJson }: PlatformMessage) {
  const open = ways[groupCode];
  if (!open) return goTo('CustAgreement', { title: messageTitle, content: `<p>${escaped(messageContent)}</p>` });
  const about = parseRecord(extralJson);
  return about && open(about);
}

/** Opens a message group by its code: membership applications, waybill exceptions, or a list of messages. */
export function openMessageGroup(groupCode = '') {
  if (groupCode === '4') goTo('ToDoCenterList', { groupCode });
  else if (groupCode === 'YCCL') goTo('ToDoCenterProblemList');
  else goTo('MessageCenterList', { groupCode });
}
