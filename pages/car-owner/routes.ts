import { lazyScreens, type NoParams } from '@/app/navigation';

import type { Contract, ContractDraft, ContractOrigin } from './contracts';
import type { Person } from './people';
import type { OwnedVehicle } from './vehicles';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CarOwnerMain: NoParams;
    CarOwnerWayOrder: NoParams;
    CarOwnerUser: NoParams;

    /** `plat` says who is viewing the waybill; 2 is the vehicle's owner. */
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
    ContractDetail: {
      /** 1 = not created yet, 2 = waiting to be signed, 4 = read-only. */
      contractStatus?: number;
      /** Can have more fields, which are sent to the platform if it has to create the contract. */
      data?: (Contract & Record<string, unknown>) | null;
      /** Where the user came from. */
      routerFrom?: ContractOrigin;
      /** Can identify the contract instead of `data`. */
      contractId?: string;
      /**
       * Where the user came from before they signed the contract. Only set after signing, when `routerFrom` is
       * "contractFeedback".
       */
      signedFrom?: ContractOrigin;
    };
    ConTractPerfect: { data: ContractDraft; routerFrom?: ContractOrigin }; // sic
    ContractAutograph: { data: Contract; routerFrom?: ContractOrigin };
    ContractSignResult: { data: Contract; routerFrom?: ContractOrigin };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  CarOwnerMain: {},
  CarOwnerWayOrder: {},
  CarOwnerUser: {},

  CarOrderDetail: { title: '运单详情', idParams: ['businessNo'] },
  CarOwnerTruckList: {},
  OwnerCarDetail: { title: '车辆详情', idParams: ['data.id'] },
  SetDriver: { title: '选择司机', idParams: ['driverData.carId'] },
  MyDrive: {},
  DriverDetail: {},
  DetailDriverDetail: {},

  ContractSYSList: { title: '合同及协议' },
  ContractDetail: { idParams: ['data.contractNo', 'contractId'] },
  ConTractPerfect: { title: '完善合同', idParams: ['data.bizId'] },
  ContractAutograph: { idParams: ['data.contractNo'] },
  ContractSignResult: {},
});
