import { ValidConst } from '@/app/utils';

import type { FeedbackRequest } from '../apiTypes';

export type Voice = {
  localVoice: string;
  /** The file's id; empty while the voice note is being uploaded. */
  voiceUrl: string;
  /** In whole seconds. */
  voiceLen: number;
};
export type Contact = { name: string; mobile: string };
export type Feedback = {
  text: string;
  imageFileIds: string[];
  voiceMessages: Voice[];
  isAnonymous: boolean;
  contact: Contact;
};

/** Returns the reason why the feedback can't be sent yet, or undefined. */
export function validateFeedback({
  text,
  imageFileIds,
  voiceMessages,
  isAnonymous,
  contact,
}: Feedback): string | undefined {
  if (voiceMessages.some(({ voiceUrl }) => !voiceUrl)) return '正在处理语音，请稍等';
  if (!text.trim() && !imageFileIds.length && !voiceMessages.length) return '您没有输入任何内容！';
  if (isAnonymous) return undefined;
  if (!contact.name && contact.mobile.length < 11) return '如需匿名提交建议，请勾选下方【匿名反馈】';
  return ValidConst.phone.test(contact.mobile) ? undefined : '手机号格式不正确';
}

/** Returns the record for the platform. Anonymous feedback contains no contact details. */
export const toFeedbackRecord = ({
  text,
  imageFileIds,
  voiceMessages,
  isAnonymous,
  contact,
}: Feedback): FeedbackRequest => ({
  type: isAnonymous ? '1' : '2',
  content: text,
  imgUrl: imageFileIds,
  voiceUrl: voiceMessages.map(({ voiceUrl }) => voiceUrl),
  ...(!isAnonymous && ({ userName: contact.name, mobile: contact.mobile } satisfies Partial<FeedbackRequest>)),
});
