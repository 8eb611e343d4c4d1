import { lazyScreens, type NoParams } from '@/app/navigation';

import type { ClauseForm, Contract, Origin } from './contracts';
import type { Person } from './people';
import type { OwnedVehicle } from './vehicles';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CarOwnerMain: NoParams;
    CarOwnerWayOrder: NoParams;
    CarOwnerUser: NoParams;

    /** `plat` is the side that views the waybill; 2 is the owner of the vehicle. */
    CarOrderDetail: { businessNo: string; plat: number };
    CarOwnerTruckList: { routerFrom?: 'CarOwnerUser' };
    OwnerCarDetail: { data: OwnedVehicle; routerFrom?: string };
    /** `type`: 1 = main driver, 2 = second driver. */
    SetDriver: { driverData: { type: 1 | 2; carId?: string }; routerFrom?: string };
    MyDrive: NoParams;
    /** Without `isDriver`, the person is a cargo owner. */
    DriverDetail: { data: Person; isDriver?: boolean };
    DetailDriverDetail: { data: Person };

    ContractSYSList: { routerFrom?: string };
    /**
     * `contractStatus`: 1 = has to be created, 2 = waiting for the signature, 4 = can only be read. `routerFrom` says
     * where the user came from. `contractId` can identify the contract instead of `data`.
     */
    ContractDetail: {
      contractStatus?: number;
      data?: Contract | null;
      routerFrom?: Origin;
      contractId?: string;
      /** For a contract that was just signed: where the user came from to sign it. */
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
