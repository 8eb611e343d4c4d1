import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { iconAssets, imageAssets } from '@/images';

import { type Choice, ChoicePage } from './parts/ChoicePage';
import { openWay, wayColors, ways } from './parts/joinWays';

const staffChoices: Choice[] = [
  {
    words: [{ word: '加入', color: Colors.warning4 }, '企业'],
    text: '赶快加入企业来享受服务',
    onChoose: () => goTo('JoinType', { joinType: 'enterprise' }),
  },
];

const driverChoices: Choice[] = [
  {
    words: [{ word: '扫码', color: wayColors.scan }, '加入'],
    text: '请扫描企业司机加盟二维码加入',
    icon: iconAssets.iconQrCodeWhite,
    circle: wayColors.scan,
    onChoose: () => openWay(ways.scan),
  },
  {
    words: [{ word: '搜索', color: wayColors.name }, '名称加入'],
    text: '输入企业名称加入',
    icon: iconAssets.iconSearchWhite,
    circle: wayColors.name,
    onChoose: () => openWay(ways.name, 'driver'),
  },
  {
    words: [{ word: '匹配', color: wayColors.phone }, '同企业司机加入'],
    text: '输入成员手机号，快速匹配共同企业',
    icon: iconAssets.iconPhoneWhite,
    circle: wayColors.phone,
    onChoose: () => openWay(ways.phone, 'driver'),
  },
];

/** The first step into an enterprise: staff go on to the ways to join, drivers choose one here. */
export const JoinEnterpriseEntry = ({ route }: ScreenProps<'JoinEnterpriseEntry'>) =>
  route.params.joinType === 'enterprise' ? (
    <ChoicePage hasHeader heading="加入企业" picture={imageAssets.joinEnterprise} choices={staffChoices} />
  ) : (
    <ChoicePage
      hasHeader
      heading=" 选择加入方式"
      text=" 以下任一方式加入企业后均可享受下述服务"
      picture={imageAssets.joinEnterpriseDriver}
      choices={driverChoices}
    />
  );
