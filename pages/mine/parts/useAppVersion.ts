import { useEffect, useState } from 'react';

import { BridgeManager, hotUpdate } from '@/app/host';

/**
 * Returns the running version, followed by the id of its over-the-air update, if there is one. The version is empty
 * until the phone has reported it.
 */
export function useAppVersion() {
  const [app, setApp] = useState({ os: '', version: '' });
  useEffect(() => {
    BridgeManager.getSystemInfo(async ({ os, appVersion }) => {
      const version = appVersion && `v${appVersion}`;
      setApp({ os, version });
      const { name } = await hotUpdate.getCurrentVersionInfo();
      if (version && name) setApp({ os, version: `${version}.${name}` });
    });
  }, []);
  return app;
}
