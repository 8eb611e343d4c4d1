import { api } from '@/app/api';
import { goTo, pushPage, tip } from '@/app/navigation';
import type { MessageDetails } from '@/app/stores';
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
type ReviewedRecord = { typeParentCode: string; id: string; transportNo: string };

const htmlEntities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };
const escapeHtml = (text = '') => text.replace(/[&<>"']/g, (character) => htmlEntities[character]);

const completedReceiptState = 4;

async function openReceipt({ id, transportNo }: Partial<ReviewedRecord>) {
  const reply = await api.supply.getTransportDetaill({ transportId: id });
  if (!reply.success) return tip(reply.msg);
  if (reply.data?.receiptState?.code === completedReceiptState) return tip('此回单已完成，无需重新上传');
  const { carNo, creteTime, createTime = creteTime } = reply.data ?? {}; // sic
  goTo('ReceiptEdit', { routerFrom: '', transportNo, data: { carNo, createTime } });
}

function openReviewedRecord(record: Partial<ReviewedRecord>) {
  const { typeParentCode, id } = record;
  const routerFrom = 'MessageCenterList';
  if (typeParentCode === 'receipt') return openReceipt(record);
  if (typeParentCode === 'oilCost' || typeParentCode === 'ureaCost') {
    return goTo('DriverAddOilReportDetail', { detail: { costOilId: id }, routerFrom });
  }
  goTo('DriverExpenseReportDetail', { detail: { costVerifyId: id }, routerFrom });
}

/** Opens the page for a message about a cargo source or a waybill. */
function openSourceOrWaybill({ BusinessType, messageType, status, id }: MessageDetails, open = goTo) {
  if (BusinessType === 'waybill') open('DriverWayOrder');
  const matches = (expectedBusinessType: string, expectedMessageType: string, expectedStatus: string) =>
    BusinessType === expectedBusinessType &&
    String(messageType) === expectedMessageType &&
    String(status) === expectedStatus;
  if (matches('orderSoure', '1', '1')) open('SupplySharingMyPublish'); // sic
  if (matches('orderSoure', '1', '2')) open('SupplySharingReleaseSource', { id, status, type: 'edit' });
  if (matches('orderSoure', '2', '1')) open('SupplySharingSourceDetail', { id });
  if (matches('sourceNotice', '2', '1')) open('DriverSourceDetail', { id });
}

/**
 * Opens the page for a tapped notification on top of all other pages, because the user may be filling in a form or
 * paying.
 */
export const openFromNotification = (data: MessageDetails) => openSourceOrWaybill(data, pushPage);

/** The groups whose messages are about a record. The messages in all other groups are articles. */
const openersByGroup: Partial<Record<string, (record: object) => unknown>> = {
  soure: openSourceOrWaybill, // sic
  SOURE_NOTICE: openSourceOrWaybill, // sic
  VERIFY_NOTICE: openReviewedRecord,
};
export const isAboutRecord = (groupCode: string) => groupCode in openersByGroup;

/** Opens the record that a message is about, or shows the message itself as an article. */
export function openMessage(groupCode: string, { messageTitle, messageContent, extralJson }: PlatformMessage) {
  const open = openersByGroup[groupCode];
  if (!open) return goTo('CustAgreement', { title: messageTitle, content: `<p>${escapeHtml(messageContent)}</p>` });
  const record = parseRecord(extralJson);
  return record && open(record);
}

/** Opens a message group by its code: membership applications, waybill exceptions, or a list of messages. */
export function openMessageGroup(groupCode = '') {
  if (groupCode === '4') goTo('ToDoCenterList', { groupCode });
  else if (groupCode === 'YCCL') goTo('ToDoCenterProblemList');
  else goTo('MessageCenterList', { groupCode });
}
