import { lists } from '@/app/api/tables/lists';

/** The sources whose cargo the company transports: all of them, unless `params` filter the list. */
export const carriedSourceListProps = {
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
