/*
 * Shows one of two option pages, depending on the join type in the route. The options are built
 * once when the module loads, since they don't depend on the user.
 */
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { imageAssets } from '@/images';

import { createJoinOption, methodColors } from './parts/joinMethods';
import { type Option, OptionsPage } from './parts/OptionsPage';

const staffOptions: Option[] = [
  {
    titleParts: [{ text: '加入', color: Colors.warning4 }, '企业'],
    text: '赶快加入企业来享受服务',
    // `JoinType` passes this value on to the searches, where 'enterprise' selects the staff
    // requests and the application form.
    onSelect: () => goTo('JoinType', { joinType: 'enterprise' }),
  },
];

/**
 * The scan option needs no join type, because the scanned code itself says which kind of member it
 * invites.
 */
const driverOptions = [
  createJoinOption('scan', [{ text: '扫码', color: methodColors.scan }, '加入'], '请扫描企业司机加盟二维码加入'),
  createJoinOption('name', [{ text: '搜索', color: methodColors.name }, '名称加入'], '输入企业名称加入', 'driver'),
  createJoinOption(
    'phone',
    [{ text: '匹配', color: methodColors.phone }, '同企业司机加入'],
    '输入成员手机号，快速匹配共同企业',
    'driver',
  ),
];

/** The first page for joining a company. Drivers select how to join here, staff on the next page. */
export const JoinEnterpriseEntry = ({ route }: ScreenProps<'JoinEnterpriseEntry'>) =>
  route.params.joinType === 'enterprise' ? (
    <OptionsPage hasHeader heading="加入企业" picture={imageAssets.joinEnterprise} options={staffOptions} />
  ) : (
    <OptionsPage
      hasHeader
      heading=" 选择加入方式"
      text=" 以下任一方式加入企业后均可享受下述服务"
      picture={imageAssets.joinEnterpriseDriver}
      options={driverOptions}
    />
  );
