import { lazyScreen, type NoParams } from '@/app/navigation';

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

const load = () => import('./screens');

export const routes = {
  CarOwnerMain: lazyScreen(load, 'CarOwnerMain'),
  CarOwnerWayOrder: lazyScreen(load, 'CarOwnerWayOrder'),
  CarOwnerUser: lazyScreen(load, 'CarOwnerUser'),

  CarOrderDetail: lazyScreen(load, 'CarOrderDetail', '运单详情', ['businessNo']),
  CarOwnerTruckList: lazyScreen(load, 'CarOwnerTruckList'),
  OwnerCarDetail: lazyScreen(load, 'OwnerCarDetail', '车辆详情', ['data.id']),
  SetDriver: lazyScreen(load, 'SetDriver', '选择司机', ['driverData.carId']),
  MyDrive: lazyScreen(load, 'MyDrive'),
  DriverDetail: lazyScreen(load, 'DriverDetail'),
  DetailDriverDetail: lazyScreen(load, 'DetailDriverDetail'),

  ContractSYSList: lazyScreen(load, 'ContractSYSList', '合同及协议'),
  ContractDetail: lazyScreen(load, 'ContractDetail', ['data.contractNo', 'contractId']),
  ConTractPerfect: lazyScreen(load, 'ConTractPerfect', '完善合同', ['data.bizId']),
  ContractAutograph: lazyScreen(load, 'ContractAutograph', ['data.contractNo']),
  ContractSignResult: lazyScreen(load, 'ContractSignResult'),
};
