/** What the platform is asked while it opens a driver's home, and while the app starts. */
const user = 'user-app-api/api/v1/';

/**
 * Replies by request path, without a leading slash. The U1 at the end of the messageGroup path is
 * the userId from getUserInfo, so change both together. An entry with success: false is a refusal.
 */
export const driverHome = {
  'passport-app-api/index/listModSysByUserId': {
    data: { modSysTree: [], enterpriseInfo: { enterpriseId: 'E1' }, type: 'qyyh', platform: 'servicedesk' },
  },
  'passport-app-api/index/getButtonByClientCode': { data: [] },
  'user-api/api/v1/member/getMember': { data: {} },
  'supply-app-api/api/v1/getDriverCer': { data: {} },
  'fleet-app-api/api/v1/checkApply': { data: null },
  'message-platform-api/api/v1/message/platform/messageGroup/U1': { data: [] },
  'basicdata-api/sysconfig/getKeysByCode': { success: false, msg: '' },
  [`${user}getUserAuthInBusiness`]: { data: [] },
  [`${user}getUserInfo`]: { data: { userId: 'U1', mobile: '138****0001' } },
  [`${user}listTodoGroup`]: { data: [] },
};

/**
 * Shares no path with driverHome, so merging the two loses no reply. The getVersionConfig address
 * ends with a slash, like the one in scripts/shot.ts.
 */
export const appStart = {
  'setting/versionConfig/getVersionConfig': { data: 'http://platform/' },
  'filereso-api/deployApp/getLastVersion': { success: false, msg: '' },
  'filereso-api/agreement/getEffectiveAgreementByOnlyCodes': { data: [] },
  'supply-app-api/api/v1/listDepositSourceEnterpriseId': { data: [] },
  [`${user}getConfigValue`]: { success: false, msg: '' },
  [`${user}getOperation`]: { data: [] },
  [`${user}insertUserDeviceInfo`]: {},
  [`${user}userLogined`]: { data: [] },
};
