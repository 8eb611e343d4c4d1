import { type AnyParams, lazyScreens, type NoParams } from '@/app/navigation';

import type { RepairAccountChange } from './changes';
import type { RepairItem, RepairOrder } from './orders';
import type { OwnerCard } from './ownerCards';
import type { RepairStation } from './stations';
import type { Vehicle } from './vehicles';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    // For the driver
    RepairCard: NoParams;
    RepairCardList: NoParams;
    RepairMap: { latelyOilStation?: RepairStation };
    RepairMoreStation: NoParams;
    RepairRecord: NoParams;
    DriverRepairDetail: { itemDetail: RepairAccountChange };

    // For the vehicle owner, and for drivers with whom the owner shares cards
    WlRepair: NoParams;
    WlRepairCardDetails: { cardData: OwnerCard };
    WlRepairTradeRecord: { cardData: OwnerCard };
    WlRepairShareRecord: { cardData: OwnerCard };
    WlRepairShareAuthorize: { cardData: OwnerCard };

    // For the repair station
    MaintenanceMain: NoParams;
    /** With an id, the page edits that order. */
    EntRepairAdd: { verificationRecordId?: string };
    RepairWriteOffDetail: { verificationRecordId: string; item?: RepairOrder };
    PurposeLList: NoParams; // sic
    PurposeAdd: { type: 'add' } | ({ type: 'edit' } & RepairItem);
    /**
     * The result of a merchant's write-off, opened from pages/trade. `status`: 0 successful, 1 failed, 2 in progress.
     */
    FeedBack: { status?: number; statusTitle?: string; btnTitle?: string } & AnyParams;

    /** Lets the user select a vehicle for a repair card, and returns it in the event "getRepairCarNo". */
    RepairSelectVehicle: { userAccountId?: string; item?: { carNo?: string } };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    getRepairCarNo: Vehicle & { check: boolean };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DriverRepairDetail: { idParams: ['itemDetail.userAccountChangeId'] },
  EntRepairAdd: { idParams: ['verificationRecordId'] },
  FeedBack: {},
  MaintenanceMain: {},
  PurposeAdd: { idParams: ['type', 'repairPurposeId'] },
  PurposeLList: {},
  RepairCard: {},
  RepairCardList: { title: '检修卡管理' },
  RepairMap: { idParams: ['latelyOilStation.stationName'] },
  RepairMoreStation: { title: '更多检修站' },
  RepairRecord: {},
  RepairSelectVehicle: { title: '选择车辆', idParams: ['userAccountId'] },
  RepairWriteOffDetail: { idParams: ['verificationRecordId'] },
  WlRepair: { title: '检修卡' },
  WlRepairCardDetails: { title: '出示二维码', idParams: ['cardData.id'] },
  WlRepairShareAuthorize: { title: '共享授权', idParams: ['cardData.id'] },
  WlRepairShareRecord: { title: '授权记录', idParams: ['cardData.id'] },
  WlRepairTradeRecord: { idParams: ['cardData.id'] },
});
