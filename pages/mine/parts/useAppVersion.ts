import { useEffect, useState } from 'react';

import { BridgeManager, hotUpdate } from '@/app/host';

/** The running version, with the number of the update that lies over it; empty until the phone has told it. */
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
