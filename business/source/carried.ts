import { lists } from '@/app/api/tables/lists';

/** The sources that the company carries, all of them until `params` narrow the list. */
export const carriedSources = {
  ...lists.supply.pageCyOrderSource,
  params: {
    status: '' as number | '',
    keyword: '',
    isForward: '' as number | string,
    startAddress: '',
    endAddress: '',
    enterpriseTy: '',
    goodsName: '',
    cyTime1: '',
    cyTime2: '',
  },
};
