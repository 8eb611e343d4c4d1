import type { Vehicle } from './vehicles';

type VehicleFilter = {
  enterpriseId: string | undefined;
  /** The cargo source for which the vehicles can sign up. */
  logicOrderSourceId: string; // sic
  /** A part of the plate. */
  carNo?: string;
  /** Always true. */
  waybillFinish: boolean;
};

declare module '@/app/api/apiTypes' {
  interface ListServices {
    'supply.pageTransportCapacityListNew'(params: VehicleFilter): Vehicle[];
  }
}
