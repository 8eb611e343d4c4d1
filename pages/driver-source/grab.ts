import { api } from '@/app/api';
import { MapModule } from '@/app/host';
import { showMessageBox, tip } from '@/app/navigation';
import type { SourceRecord } from '@/business/source';

/** Returns whether the phone is in the area where this source can be grabbed. If not, shows the driver the reason. */
export async function checkElectricFence({ id, electronicFenceRadius }: SourceRecord) {
  const { latitude, longitude } = await MapModule.getCurrentPosition('fence');
  if (!latitude || !longitude) {
    showMessageBox({ text: await MapModule.getLocationFailureReason(), okText: '确定' });
    return false;
  }
  const reply = await api.supply.checkElectricFence({ lat: latitude, lgt: longitude, sourceId: id });
  if (!reply.success) tip(reply.msg);
  else if (reply.data !== true) {
    const hint = (await MapModule.isLocationApproximate()) ? '，请开启精确位置' : '';
    showMessageBox({
      title: '提示',
      text: `需在装货地${electronicFenceRadius ?? ''}km范围内抢单${hint}`,
      okText: '确定',
    });
  }
  return reply.success && reply.data === true;
}
