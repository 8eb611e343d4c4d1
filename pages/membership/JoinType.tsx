import type { ScreenProps } from '@/app/navigation';

import { createJoinOption } from './parts/joinMethods';
import { OptionsPage } from './parts/OptionsPage';

/** Lets a staff member choose how to find the company to join. */
export const JoinType = ({ route: { params } }: ScreenProps<'JoinType'>) => (
  <OptionsPage
    hasHeader
    variant="lines"
    heading=" 选择加入方式"
    options={[
      createJoinOption('scan', ['扫码加入'], '请扫描企业员工加盟二维码加入'),
      createJoinOption('name', ['搜索名称加入'], '输入企业名称加入', params.joinType),
      createJoinOption('phone', ['匹配同企业员工加入'], '输入成员手机号，快速匹配共同企业', params.joinType),
    ]}
  />
);
