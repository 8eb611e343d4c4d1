import { businessClientOf, findPersonByMobile } from './data';
import { type Handlers, refuse } from './handlers';

/**
 * Sends a message to a user, as the platform does when something happens. The fields of the body:
 * - `mobile`, `title` and `content`
 * - `client` (optional): "driver", "enterprise" or "consignor"
 * - `groupCode` (optional): "soure" by default, which is how the platform spells it
 * - `extra` (optional): the business data, with `BusinessType`, `messageType`, `status` and `id`
 */
export const pushHandlers: Handlers = {
  'POST sandbox/push': ({ data, params, body }) => {
    const person = findPersonByMobile(data, params.mobile) ?? refuse('没有这个手机号');
    const belongsToPerson = ({ userId }: { userId: string }) => userId === person.userId;
    const identity = data.sessions.filter(belongsToPerson).at(-1) ?? data.members.find(belongsToPerson);
    data.sendMessage({
      userId: person.userId,
      client: params.client ?? (identity ? businessClientOf(identity) : ''),
      groupCode: params.groupCode ?? 'soure',
      messageTitle: params.title ?? '新消息',
      messageContent: params.content ?? '',
      extra: (body as { extra?: Record<string, string> }).extra ?? {},
    });
  },
};
