import { type AnyParams, lazyScreen, type NoParams } from '@/app/navigation';

import type { AccountChange } from './changes';
import type { RepairItem, RepairOrder } from './orders';
import type { OwnCard } from './ownCards';
import type { RepairStation } from './stations';
import type { Vehicle } from './vehicles';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    // The driver
    RepairCard: NoParams;
    RepairCardList: NoParams;
    RepairMap: { latelyOilStation?: RepairStation };
    RepairMoreStation: NoParams;
    RepairRecord: NoParams;
    DriverRepairDetail: { itemDetail: AccountChange };

    // The car owner, and whom he lets use his cards
    WlRepair: NoParams;
    WlRepairCardDetails: { cardData: OwnCard };
    WlRepairTradeRecord: { cardData: OwnCard };
    WlRepairShareRecord: { cardData: OwnCard };
    WlRepairShareAuthorize: { cardData: OwnCard };

    // The repair station
    MaintenanceMain: NoParams;
    /** With an id it changes that order. */
    EntRepairAdd: { verificationRecordId?: string };
    RepairWriteOffDetail: { verificationRecordId: string; item?: RepairOrder };
    PurposeLList: NoParams; // sic
    PurposeAdd: { type: 'add' } | ({ type: 'edit' } & RepairItem);
    /** How a write-off went, for every merchant: `status` 0 done, 1 failed, 2 under way. */
    FeedBack: { status?: number; statusTitle?: string; btnTitle?: string } & AnyParams;

    /** Names a vehicle for a repair card; it comes back as the event "getRepairCarNo". */
    RepairSelectVehicle: { userAccountId?: string; item?: { carNo?: string } };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    getRepairCarNo: Vehicle & { check: boolean };
  }
}

const load = () => import('./screens');

export const routes = {
  DriverRepairDetail: lazyScreen(load, 'DriverRepairDetail', ['itemDetail.userAccountChangeId']),
  EntRepairAdd: lazyScreen(load, 'EntRepairAdd', ['verificationRecordId']),
  FeedBack: lazyScreen(load, 'FeedBack'),
  MaintenanceMain: lazyScreen(load, 'MaintenanceMain'),
  PurposeAdd: lazyScreen(load, 'PurposeAdd', ['type', 'repairPurposeId']),
  PurposeLList: lazyScreen(load, 'PurposeLList'),
  RepairCard: lazyScreen(load, 'RepairCard'),
  RepairCardList: lazyScreen(load, 'RepairCardList', '检修卡管理'),
  RepairMap: lazyScreen(load, 'RepairMap', ['latelyOilStation.stationName']),
  RepairMoreStation: lazyScreen(load, 'RepairMoreStation', '更多检修站'),
  RepairRecord: lazyScreen(load, 'RepairRecord'),
  RepairSelectVehicle: lazyScreen(load, 'RepairSelectVehicle', '选择车辆', ['userAccountId']),
  RepairWriteOffDetail: lazyScreen(load, 'RepairWriteOffDetail', ['verificationRecordId']),
  WlRepair: lazyScreen(load, 'WlRepair', '检修卡'),
  WlRepairCardDetails: lazyScreen(load, 'WlRepairCardDetails', '出示二维码', ['cardData.id']),
  WlRepairShareAuthorize: lazyScreen(load, 'WlRepairShareAuthorize', '共享授权', ['cardData.id']),
  WlRepairShareRecord: lazyScreen(load, 'WlRepairShareRecord', '共享记录', ['cardData.id']),
  WlRepairTradeRecord: lazyScreen(load, 'WlRepairTradeRecord', ['cardData.id']),
};
