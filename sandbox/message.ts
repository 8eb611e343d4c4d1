/*
 * Answers requests about messages from the sandbox's data. Except for opening a single message,
 * the handlers start from `messagesOf`, which narrows the data to the caller and one identity and
 * puts the newest first. Marking a message as read writes `readTime` into the shared message
 * object, so later counts and notices see it at once.
 */
import { lists } from '../app/api/tables/lists';

import { businessClientOf, type Message, now } from './data';
import { type Call, handlersFor, paginate, routeOf } from './handlers';

const groupNames: Record<string, string> = {
  BLZW: '保理账务',
  BXBX: '保险',
  soure: '货源大厅',
  SOURE_AUDIT: '货源审核',
  ORDER_TAKING: '接单提醒',
  STAFF_APPLY: '成员申请',
  SOURE_NOTICE: '货源通知',
  VERIFY_NOTICE: '审核通知',
};

/** Returns the caller's messages for one identity, newest first. Ignores the recipient given in the request. */
const messagesOf = ({ data, caller }: Call, client: string) =>
  data.messages
    .filter((message) => message.userId === caller.userId && message.client === client)
    .sort((a, b) => b.createTime.localeCompare(a.createTime));

const filterUnreadMessages = (messages: Message[]) => messages.filter(({ readTime }) => !readTime);

export const messageHandlers = handlersFor('message', {
  getMessageGroup(call) {
    const messages = messagesOf(call, call.params.businessClient ?? '');
    return [...new Set(messages.map(({ groupCode }) => groupCode))].map((groupCode) => {
      // There is at least one match, because each code was taken from `messages`, so index 0 is
      // the group's newest message. The set keeps the order of first appearance, so the group with
      // the newest message leads.
      const groupMessages = messages.filter((other) => other.groupCode === groupCode);
      return {
        groupCode,
        groupName: groupNames[groupCode] ?? groupCode,
        notReadCount: filterUnreadMessages(groupMessages).length,
        lastMessageContent: groupMessages[0].messageContent,
      };
    });
  },
  [routeOf(lists.message.queryMessageList)](call) {
    const groupMessages = messagesOf(call, businessClientOf(call.session)).filter(
      ({ groupCode }) => groupCode === call.params.source,
    );
    // `extra` leaves the row as an object and returns as JSON text, which the reader has to parse.
    const rows = groupMessages.map(({ extra, ...row }) => ({
      ...row,
      id: row.messageNo,
      extralJson: JSON.stringify(extra),
    })); // sic
    return paginate(rows, call.params);
  },
  readMessage({ data, caller, params }) {
    // The user is compared too, so another user's message number changes nothing. A message read
    // before keeps its first time.
    const openedMessage = data.messages.find(
      ({ messageNo, userId }) => messageNo === params.messageNo && userId === caller.userId,
    );
    if (openedMessage && !openedMessage.readTime) openedMessage.readTime = now();
  },
  batchReadMessagee(call) {
    const groupMessages = messagesOf(call, businessClientOf(call.session)).filter(
      ({ groupCode }) => groupCode === call.params.source,
    );
    for (const unreadMessage of filterUnreadMessages(groupMessages)) unreadMessage.readTime = now();
  },
  costVerifyNotice(call) {
    const unreadNotices = filterUnreadMessages(messagesOf(call, businessClientOf(call.session))).filter(
      ({ groupCode }) => groupCode === 'VERIFY_NOTICE',
    );
    if (!unreadNotices.length) return [];
    return [
      {
        alterMessage: `您有${unreadNotices.length}条审核通知`,
        waitReadNum: unreadNotices.length,
        groupCode: 'VERIFY_NOTICE',
      },
    ];
  },
});
