import type { Vehicle } from './vehicles';

type PageTransportCapacityListNewParams = {
  enterpriseId?: string;
  carNo: string;
  waybillFinish: boolean;
  logicOrderSourceId: string;
};

declare module '@/app/api/apiTypes' {
  interface ListServices {
    'supply.pageTransportCapacityListNew'(params: PageTransportCapacityListNewParams): Vehicle[];
  }
}
