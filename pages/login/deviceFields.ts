import { config, systemInfo } from '@/app/config';

/** What the platform records of the phone with every login. */
export async function deviceFields() {
  const { appVersion, os, sysVersionNum, brand, model, deviceName } = await systemInfo();
  return {
    terminalCode: config.terminalCode,
    appVersion,
    terminalType: os,
    versionNum: sysVersionNum,
    brand,
    model,
    deviceName,
  };
}
