import { config } from '@/app/config';
import { BridgeManager } from '@/app/host';

/** What the platform records of the phone with every login. */
export const deviceFields = () =>
  new Promise<Record<string, string>>((resolve) =>
    BridgeManager.getSystemInfo(({ appVersion, os, sysVersionNum, brand, model, deviceName }) =>
      resolve({
        terminalCode: config.terminalCode,
        appVersion,
        terminalType: os,
        versionNum: sysVersionNum,
        brand,
        model,
        deviceName,
      }),
    ),
  );
