import { useEffect, useState } from 'react';

import { BridgeManager, hotUpdate } from '@/app/host';

/**
 * Returns the running version, followed by the id of its over-the-air update, if there is one. The version is empty
 * until the phone has reported it.
 */
export function useAppVersion() {
  const [appVersion, setAppVersion] = useState({ os: '', version: '' });
  useEffect(() => {
    BridgeManager.getSystemInfo(async ({ os, appVersion }) => {
      const version = appVersion && `v${appVersion}`;
      setAppVersion({ os, version });
      const { name } = await hotUpdate.getCurrentVersionInfo();
      if (version && name) setAppVersion({ os, version: `${version}.${name}` });
    });
  }, []);
  return appVersion;
}
