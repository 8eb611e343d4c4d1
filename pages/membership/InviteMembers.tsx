/*
 * Offers two invitations on a shared options page. Each option differs in its texts and colors,
 * and in the member type that it passes to `InvitationCode`.
 */
import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { iconAssets } from '@/images';

import { OptionsPage } from './parts/OptionsPage';

/** Asks whether to invite a staff member or a driver, and opens the right invitation. */
export const InviteMembers = () => (
  <OptionsPage
    hasHeader
    hasBrand
    heading="请选择成员类型："
    options={[
      {
        titleParts: ['邀请', { text: '员工', color: Colors.warning4 }, '二维码'],
        icon: iconAssets.iconStaffWhite,
        circleColor: Colors.warning4,
        backgroundColor: Colors.warning1,
        benefits: ['发布/承运货源', '企业用油', '购买保险等'],
        // 2 stands for staff. The type also goes into the QR code, where the scanner reads it as
        // `memberType`.
        onSelect: () => goTo('InvitationCode', { type: 2 }),
      },
      {
        titleParts: ['邀请', { text: '司机', color: Colors.primary4 }, '二维码'],
        icon: iconAssets.iconDriverWhite,
        circleColor: Colors.primary4,
        backgroundColor: Colors.primary1,
        benefits: ['承接运单', '便捷加油', '更多便利服务'],
        // 1 stands for a driver, the value that `InvitationCode` compares with.
        onSelect: () => goTo('InvitationCode', { type: 1 }),
      },
    ]}
  />
);
