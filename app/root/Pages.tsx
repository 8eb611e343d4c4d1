import { useLayoutEffect, useState } from 'react';

import { PageRoom } from '@/common/page/edges';
import { PageLock } from '@/common/page/PageLock';
import { Welcome } from '@/pages/login/Welcome';

import { launch } from './launch';
import { Navigator } from './Navigator';

/**
 * Shows the app's pages. At first, this is only the launch page, because mounting the navigator takes a while on a slow
 * phone.
 */
export function Pages() {
  const [isLaunching, setIsLaunching] = useState(true);
  useLayoutEffect(() => {
    launch.leadOn = () => setIsLaunching(false);
    return () => {
      launch.leadOn = undefined;
    };
  }, []);
  if (!isLaunching) return <Navigator />;
  return (
    <>
      <PageRoom>
        <Welcome />
      </PageRoom>
      <PageLock />
    </>
  );
}
