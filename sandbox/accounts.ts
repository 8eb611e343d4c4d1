/** Who can log in. Scripts print this list; everybody shares one SMS code and one password. */
export const smsCode = '1234';
export const password = 'tarnvik1';

export const accounts = {
  driver: { mobile: '13800000001', name: '李建国', about: '司机，顺达物流' },
  enterprise: { mobile: '13800000002', name: '王敏', about: '物流公司调度员，顺达物流' },
  owner: { mobile: '13800000003', name: '陈志远', about: '货主，云岭建材' },
  newcomer: { mobile: '13800000004', name: '周晓燕', about: '尚未加入企业，可加入其中一家' },
} as const;

export type AccountName = keyof typeof accounts;
