import { areaList } from '@vant/area-data';

import { address } from '../app/api/tables/address';

import { type Handler, type Handlers, RawReply, routeOf } from './handlers';

/**
 * Returns the provinces, or the regions inside the region with the given code. The number of zeros at the end of a code
 * shows the region's level.
 */
const listRegions: Handler = ({ params: { parentCode = '' } }) => {
  const { province_list: provinces, city_list: cities, county_list: counties } = areaList;
  const list = !parentCode ? provinces : parentCode.endsWith('0000') ? cities : counties;
  const codePrefix = parentCode.replace(/(00)+$/, '');
  const matches = Object.entries(list).filter(([code]) => code.startsWith(codePrefix));
  return new RawReply(JSON.stringify(matches.map(([code, name]) => ({ code, name }))), 'application/json');
};

/** The public lists of regions. Their replies have no envelope, unlike those of the other services. */
export const regionHandlers: Handlers = {
  [routeOf(address.getAddressListNew)]: listRegions,
  [routeOf(address.getAddressListNew02)]: listRegions,
};
