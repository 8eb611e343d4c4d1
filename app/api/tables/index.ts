import { address } from './address';
import { basicdata } from './basicdata';
import { common } from './common';
import { consignment } from './consignment';
import { contract } from './contract';
import { dispatch } from './dispatch';
import { energy } from './energy';
import { expense } from './expense';
import { file } from './file';
import { fleet } from './fleet';
import { fuel } from './fuel';
import { goodsSourceApi } from './goodsSourceApi';
import { home } from './home';
import { insurance } from './insurance';
import { logisticsInsuranceApi } from './logisticsInsuranceApi';
import { message } from './message';
import { oil } from './oil';
import { order } from './order';
import { passport } from './passport';
import { pipecar } from './pipecar';
import { rebate } from './rebate';
import { repair } from './repair';
import { salesman } from './salesman';
import { shop } from './shop';
import { supply } from './supply';
import { truck } from './truck';
import { user } from './user';
import { vehicleConditionReport } from './vehicleConditionReport';
import { wholesale } from './wholesale';

/**
 * The endpoints of the platform's services, by their namespace in `api`. Tables that only a few pages need are not
 * included: their features import them directly. All tables are plain data, so that the sandbox and the tests can
 * import them, too.
 *
 * The type of each field in a reply depends on its name: `convertTypesByName` in app/utils turns ids and card numbers
 * into strings, and counts and states into numbers. If a new field has the wrong type, add its name there.
 *
 * The files in this folder describe all services that the platform has for this app. So a method that nobody calls is
 * not a leftover.
 */
export const endpoints = {
  address,
  user,
  home,
  supply,
  goodsSourceApi,
  contract,
  shop,
  order,
  insurance,
  file,
  common,
  salesman,
  oil,
  dispatch,
  expense,
  message,
  basicdata,
  rebate,
  energy,
  passport,
  truck,
  fleet,
  fuel,
  consignment,
  pipecar,
  wholesale,
  repair,
  logisticsInsuranceApi,
  vehicleConditionReport,
};
