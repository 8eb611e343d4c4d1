import { api } from '@/app/api';
import { config, getbaseUrl, systemInfo } from '@/app/config';
import { hotUpdate } from '@/app/host';
import { AsyncStorage, cache } from '@/app/storage';
import type { User } from '@/app/stores';

/** Tells the platform which phone a known user has, once in a run. */
export async function sendDeviceRecord() {
  const system = await systemInfo();
  const update = await hotUpdate.getCurrentVersionInfo();
  const user = await AsyncStorage.getItem<User>(cache.USER_INFO);
  if (!user) return;

  await getbaseUrl(() => {
    // The reply changes nothing, and the launch must not wait for it.
    api.user.insertUserDeviceInfo({
      appVersion: system.appVersion,
      brand: system.brand,
      deviceName: system.deviceName,
      hotUpdateVersion: update.name ? `${system.appVersion}.${update.name}` : '',
      terminalCode: config.terminalCode,
      terminalType: system.os,
      versionNum: system.sysVersionNum,
      model: system.model,
      name: user.name,
      userId: user.custId,
      mobile: user.wholeMobile,
    });
  });
}
