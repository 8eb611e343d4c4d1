import { lazyScreens, type NoParams } from '@/app/navigation';

import type { ClauseForm, Contract, Origin } from './contracts';
import type { Person } from './people';
import type { OwnedVehicle } from './vehicles';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CarOwnerMain: NoParams;
    CarOwnerWayOrder: NoParams;
    CarOwnerUser: NoParams;

    /** `plat` is the side that looks at the waybill; 2 is the owner's. */
    CarOrderDetail: { businessNo: string; plat: number };
    CarOwnerTruckList: { routerFrom?: 'CarOwnerUser' };
    OwnerCarDetail: { data: OwnedVehicle; routerFrom?: string };
    /** Seat 1 is the main driver's, 2 the second driver's. */
    SetDriver: { driverData: { type: 1 | 2; carId?: string }; routerFrom?: string };
    MyDrive: NoParams;
    /** Without `isDriver` the person is a cargo owner. */
    DriverDetail: { data: Person; isDriver?: boolean };
    DetailDriverDetail: { data: Person };

    ContractSYSList: { routerFrom?: string };
    /**
     * `contractStatus`: 1 has to be drawn up, 2 waits for the signature, 4 is only read. `routerFrom` says where the
     * road began, and `contractId` names a contract in place of `data`.
     */
    ContractDetail: {
      contractStatus?: number;
      data?: Contract | null;
      routerFrom?: Origin;
      contractId?: string;
      /** Where the road began that ended with this signed contract. */
      signedFrom?: Origin;
    };
    ConTractPerfect: { data: ClauseForm; routerFrom?: Origin }; // sic
    ContractAutograph: { data: Contract; routerFrom?: Origin };
    ContractSignResult: { data: Contract; routerFrom?: Origin };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  CarOwnerMain: {},
  CarOwnerWayOrder: {},
  CarOwnerUser: {},

  CarOrderDetail: { title: '运单详情', about: ['businessNo'] },
  CarOwnerTruckList: {},
  OwnerCarDetail: { title: '车辆详情', about: ['data.id'] },
  SetDriver: { title: '选择司机', about: ['driverData.carId'] },
  MyDrive: {},
  DriverDetail: {},
  DetailDriverDetail: {},

  ContractSYSList: { title: '合同及协议' },
  ContractDetail: { about: ['data.contractNo', 'contractId'] },
  ConTractPerfect: { title: '完善合同', about: ['data.bizId'] },
  ContractAutograph: { about: ['data.contractNo'] },
  ContractSignResult: {},
});
