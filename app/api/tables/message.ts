import type { ServiceTable } from '../endpoint';

/** Message groups, marking messages as read, and notices about expense reviews. */
export const message = {
  getMessageGroup: 'GET message-platform-api/api/v1/message/platform/messageGroup/{userId}',
  batchReadMessagee: 'POST message-platform-api/api/v1/message/platform/batchReadMessage quiet', // sic
  readMessage: 'POST message-platform-api/api/v1/message/platform/readMessage quiet',
  costVerifyNotice: 'GET message-platform-api/api/v1/message/platform/costVerifyNotice',
} as const satisfies ServiceTable;

/**
 * The topic on which the message socket reports new messages. Append the user's id and the result of
 * `getBusinessClient`.
 */
export const messageTopicPrefix = '/qvor-api/system-message/qvor-platform/';
