import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { iconAssets } from '@/images';

import { ChoicePage } from './parts/ChoicePage';

/** Asks whether to invite a staff member or a driver, and opens the right invitation. */
export const InviteMembers = () => (
  <ChoicePage
    hasHeader
    hasBrand
    heading="请选择成员类型："
    choices={[
      {
        words: ['邀请', { word: '员工', color: Colors.warning4 }, '二维码'],
        icon: iconAssets.iconStaffWhite,
        circle: Colors.warning4,
        ground: Colors.warning1,
        offers: ['发布/承运货源', '企业用油', '购买保险等'],
        onChoose: () => goTo('InvitationCode', { type: 2 }),
      },
      {
        words: ['邀请', { word: '司机', color: Colors.primary4 }, '二维码'],
        icon: iconAssets.iconDriverWhite,
        circle: Colors.primary4,
        ground: Colors.primary1,
        offers: ['承接运单', '便捷加油', '更多便利服务'],
        onChoose: () => goTo('InvitationCode', { type: 1 }),
      },
    ]}
  />
);
