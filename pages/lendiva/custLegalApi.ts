import { methodsOf } from '@/app/api';

const legal = 'user-api/api/v1/custLegal';

/** Customers of the platform's payment service, with their papers, cards and people. */
export const custLegalApi = methodsOf({
  addLegal: `POST ${legal}/addLegal`,
  getLegalState: `GET ${legal}/getLegalState`,
  getLegalInfo: `GET ${legal}/getLegalInfo`,
  getLegalIdCard: `GET ${legal}/getLegalIdCard`,
  getLegalBankCard: `GET ${legal}/getLegalBankCard`,
  getLegalAdmin: `GET ${legal}/getLegalAdmin`,
  updateLegalInfo: `POST ${legal}/updateLegalInfo`,
  updateLegalIdCard: `POST ${legal}/updateLegalIdCard`,
  updateLegalBankCard: `POST ${legal}/updateLegalBankCard`,
  updateLegalAdmin: `POST ${legal}/updateLegalAdmin`,
  getCustomLegals: `GET ${legal}/getCustomLegals`,
  getLegalUser: `GET ${legal}/getLegalUser`,
  deleteLegalUser: `GET ${legal}/deleteLegalUser`,
  custLegalFindUser: `GET ${legal}/findUser`,
  getSmsCode: `GET ${legal}/getSmsCode`,
  addLegalUser: `POST ${legal}/addLegalUser`,
  updateLegalUser: `POST ${legal}/updateLegalUser`,
  findOpenBankIdLikeName: 'GET paytrade-api/api/v1/paytrade/bank/findOpenBankIdLikeName',
  saveCustRedis: `POST ${legal}/saveCustRedis`,
  getCustRedis: `GET ${legal}/getCustRedis`,
  checkLegalName: `GET ${legal}/checkLegalName`,
  getAppAuth: `GET ${legal}/getAppAuth`,
  getcustInfo: 'GET user-app-api/api/v1/custbtb/getcustInfo',
  custAuthentication: 'GET user-api/api/v1/custbtb/custAuthentication',
  queryCustInfoByMobile: 'GET user-app-api/api/v1/customer/queryCustInfoByMobile',
});
