import { paths } from './paths';

/**
 * Replies to the requests that the app sends when a driver's session starts (`driverSessionReplies`), and when the app
 * itself starts (`appStartReplies`). Most pages need further replies.
 */

export const driverSessionReplies = {
  [paths.passport.listModSysByUserId]: {
    data: { modSysTree: [], enterpriseInfo: { enterpriseId: 'E1' }, type: 'qyyh', platform: 'servicedesk' },
  },
  [paths.passport.getButtonByClientCode]: { data: [] },
  [paths.home.getMember]: { data: {} },
  [paths.supply.getDriverCer]: { data: {} },
  [paths.fleet.checkApply]: { data: null },
  [`${paths.message.getMessageGroup}U1`]: { data: [] },
  [paths.basicdata.getKeysByCode]: { success: false, msg: '' },
  [paths.user.getUserAuthInBusiness]: { data: [] },
  [paths.user.getUserInfo]: { data: { userId: 'U1', mobile: '138****0001' } },
  [paths.user.listTodoGroup]: { data: [] },
};

export const appStartReplies = {
  'setting/versionConfig/getVersionConfig': { data: 'http://platform/' },
  [paths.home.checkVersion]: { success: false, msg: '' },
  [paths.file.getContentInfoListByCode]: { data: [] },
  [paths.supply.listDepositSourceEnterpriseId]: { data: [] },
  [paths.user.getConfigValue]: { success: false, msg: '' },
  [paths.user.getOperation]: { data: [] },
  [paths.user.insertUserDeviceInfo]: {},
  [paths.user.userLogined]: { data: [] },
};
