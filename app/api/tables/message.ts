import type { Table } from '../line';

/** Message groups and reading; notices about cost verification. */
export const message = {
  getMessageGroup: 'GET message-platform-api/api/v1/message/platform/messageGroup/{userId}',
  batchReadMessagee: 'POST message-platform-api/api/v1/message/platform/batchReadMessage quiet', // sic
  readMessage: 'POST message-platform-api/api/v1/message/platform/readMessage quiet',
  costVerifyNotice: 'GET message-platform-api/api/v1/message/platform/costVerifyNotice',
} as const satisfies Table;

/** Where the message socket tells of news; the user's id and his client follow. */
export const messageTopic = '/qvor-api/system-message/qvor-platform/';
