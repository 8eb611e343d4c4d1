import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { imageAssets } from '@/images';

import { type Choice, ChoicePage } from './parts/ChoicePage';
import { cardOf, wayColors } from './parts/joinWays';

const staffChoices: Choice[] = [
  {
    words: [{ word: '加入', color: Colors.warning4 }, '企业'],
    text: '赶快加入企业来享受服务',
    onChoose: () => goTo('JoinType', { joinType: 'enterprise' }),
  },
];

const driverChoices = [
  cardOf('scan', [{ word: '扫码', color: wayColors.scan }, '加入'], '请扫描企业司机加盟二维码加入'),
  cardOf('name', [{ word: '搜索', color: wayColors.name }, '名称加入'], '输入企业名称加入', 'driver'),
  cardOf(
    'phone',
    [{ word: '匹配', color: wayColors.phone }, '同企业司机加入'],
    '输入成员手机号，快速匹配共同企业',
    'driver',
  ),
];

/** The first page for joining a company. Drivers choose a way to join here, staff on the next page. */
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
