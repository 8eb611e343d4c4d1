import { goTo, type ScreenProps } from '@/app/navigation';
import { MobileNumberPage } from '@/common/forms/MobileNumberPage';

import { findEnterprisesByPhone } from './parts/findEnterprisesByPhone';

/** Lets the user find the company to join by the mobile number of one of its members. */
export function JoinMobileSearch({ route }: ScreenProps<'JoinMobileSearch'>) {
  const { type, joinType } = route.params;

  async function search(mobile: string) {
    const result = await findEnterprisesByPhone(joinType, mobile);
    if (result) goTo('JoinEnterpriseList', { ...result, type, joinType });
  }
  return (
    <MobileNumberPage
      heading=" 手动输入手机号"
      text=" 请输入同事手机号，系统将自动匹配手机号对应的共同企业"
      placeholder="请输入11位手机号"
      onNext={search}
    />
  );
}
