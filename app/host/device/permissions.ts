export const missingPermission = (what: string) => `没有${what}权限，请在系统设置中开启`;
