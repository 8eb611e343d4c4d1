/** The sample accounts, which `npm start` prints. All of them have the same SMS code and the same password. */
export const smsCode = '1234';
export const loginPassword = 'tarnvik1';

/**
 * `as const` makes the entries read-only and keeps each text as its own literal type, so
 * `accounts.driver.mobile` has the type of that one number and not just `string`. No two entries
 * share a mobile number, so a number identifies one account, and a new entry needs an unused one.
 * The entries from `driverUnverified` on describe drivers in different stages of certification,
 * vehicle approval or work.
 */
export const accounts = {
  driver: { mobile: '13800000001', name: '李建国', description: '司机，顺达物流' },
  enterprise: { mobile: '13800000002', name: '王敏', description: '物流公司调度员，顺达物流' },
  owner: { mobile: '13800000003', name: '陈志远', description: '货主，云岭建材' },
  newcomer: { mobile: '13800000004', name: '周晓燕', description: '尚未加入企业，可加入其中一家' },
  carOwner: {
    mobile: '13800000041',
    name: '陆正明',
    description: '车主，两台车：我的 → 切换身份 → 其他身份 → 我是车主',
  },
  station: { mobile: '13800000031', name: '高秀兰', description: '加油站员工，西山加油站，请选“我是合作企业”' },
  repairStation: {
    mobile: '13800000032',
    name: '马志强',
    description: '维修站员工，安宁连然汽修厂，请选“我是合作企业”',
  },
  insurer: { mobile: '13800000051', name: '许静', description: '保险公司报价员，安途保险，请选“我是合作企业”' },

  driverUnverified: { mobile: '13800000011', name: '罗建军', description: '司机，未实名' },
  driverInReview: { mobile: '13800000012', name: '杨立新', description: '司机，认证审核中' },
  driverRefused: { mobile: '13800000013', name: '普朝明', description: '司机，认证被拒绝' },
  driverUncertified: { mobile: '13800000014', name: '张德贵', description: '司机，未认证' },
  driverWithoutCar: { mobile: '13800000015', name: '何永福', description: '司机，没有驾驶车辆' },
  driverCarInReview: { mobile: '13800000016', name: '李春生', description: '司机，车辆审核中' },
  driverCarRefused: { mobile: '13800000017', name: '段正宏', description: '司机，车辆被拒绝' },
  driverQueued: { mobile: '13800000018', name: '沐光荣', description: '司机，正在排队配货' },
  driverIdle: { mobile: '13800000019', name: '钱学东', description: '司机，没有运单' },
  driverBusy: { mobile: '13800000020', name: '白志刚', description: '司机，各种运单' },
} as const;

/**
 * Derived from the keys, so a new entry extends this type by itself, and renaming or removing one
 * turns outdated names elsewhere into type errors.
 */
export type AccountName = keyof typeof accounts;
