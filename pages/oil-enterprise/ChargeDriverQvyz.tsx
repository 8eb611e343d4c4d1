/*
 * Searches the drivers of the logged-in company and sends the chosen one to the page that asked,
 * as a device event instead of a route parameter.
 */
import { observer } from 'mobx-react-lite';

import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { SelectPersonPage } from '@/business/oil';

import { loadDrivers, type RealUser } from './platformStationCards';

/** Lets the user select one of the company's drivers for an allocation or a transfer. */
export const ChargeDriverQvyz = observer(function ChargeDriverQvyz() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;

  function submit(driver?: RealUser) {
    if (!driver?.userId) return tip('请选择司机');
    // The page that asked is still mounted and listening, so going back is enough to show it with
    // the new driver.
    sendDeviceEvent('selectedDriver', driver);
    goBack();
  }
  return (
    <SelectPersonPage
      title="选择司机"
      placeholder="输入姓名/手机号搜索"
      noSelectionText="暂未分配"
      hidesSubmitWhileSearching
      loadPeople={(search) => loadDrivers(search, enterpriseId)}
      onSubmit={submit}
    />
  );
});
