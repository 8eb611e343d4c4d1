import type { PictureName } from '@/images';

type Icons = Record<string, PictureName | undefined>;

const messageIcons: Icons = {
  BLZW: 'iconInsuranceOrange',
  BXBX: 'iconInsuranceGreen',
  SOURE_AUDIT: 'iconSourceCheckBlue',
  ORDER_TAKING: 'iconOrderNotificationBlue',
  STAFF_APPLY: 'iconTeamAddOrange',
  '4': 'iconTeamAddOrange',
  SOURE_NOTICE: 'iconSourceNoticeBlue',
  VERIFY_NOTICE: 'iconMsgExamine',
};
const toDoIcons: Icons = { YCCL: 'iconDengerCircle', '4': 'iconNewPersonCircle' }; // sic

/** Returns the icon for the messages in a group. */
export const messageIconOf = (groupCode: string) => messageIcons[groupCode] ?? 'iconSourceBlue';

/** Returns the icon for a group in the message centre. */
export const groupIconOf = (groupCode: string) => toDoIcons[groupCode] ?? messageIconOf(groupCode);
