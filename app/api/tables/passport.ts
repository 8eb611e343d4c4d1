import type { ServiceTable } from '../endpoint';

/** Identities with their menus and button permissions, and confirming a login on a computer. */
export const passport = {
  getButtonByClientCode: 'GET passport-app-api/index/getButtonByClientCode',
  listModSysByUserId: 'POST passport-app-api/index/listModSysByUserId quiet',
  appScanEnterpriseCode: 'GET passport-app-api/appScanEnterpriseCode quiet',
  confirmEnterpriseLogin: 'GET passport-app-api/confirmEnterpriseLogin quiet',
  cancelEnterpriseLogin: 'GET passport-app-api/cancelEnterpriseLogin quiet',
  getButton: 'GET passport-app-api/index/getButton',
  listAppKongSys: 'POST passport-app-api/index/listAppKongSys reads',
  customizeSysMenu: 'POST passport-app-api/index/customizeSysMenu',
} as const satisfies ServiceTable;
