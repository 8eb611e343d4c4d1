import type { ScreenProps } from '@/app/navigation';
import { iconAssets } from '@/images';

import { ChoicePage } from './parts/ChoicePage';
import { openWay, wayColors, ways } from './parts/joinWays';

/** How a staff member finds the enterprise to join. */
export const JoinType = ({ route: { params } }: ScreenProps<'JoinType'>) => (
  <ChoicePage
    hasHeader
    look="lines"
    heading=" 选择加入方式"
    choices={[
      {
        words: ['扫码加入'],
        text: '请扫描企业员工加盟二维码加入',
        icon: iconAssets.iconQrCodeWhite,
        circle: wayColors.scan,
        onChoose: () => openWay(ways.scan),
      },
      {
        words: ['搜索名称加入'],
        text: '输入企业名称加入',
        icon: iconAssets.iconSearchWhite,
        circle: wayColors.name,
        onChoose: () => openWay(ways.name, params.joinType),
      },
      {
        words: ['匹配同企业员工加入'],
        text: '输入成员手机号，快速匹配共同企业',
        icon: iconAssets.iconPhoneWhite,
        circle: wayColors.phone,
        onChoose: () => openWay(ways.phone, params.joinType),
      },
    ]}
  />
);
