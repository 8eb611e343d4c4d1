import { useLayoutEffect, useState } from 'react';

import { PageLock } from '@/common/page/PageLock';
import { PageSafeArea } from '@/common/page/safeArea';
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
    launch.mountNavigator = () => setIsLaunching(false);
    return () => {
      launch.mountNavigator = undefined;
    };
  }, []);
  if (!isLaunching) return <Navigator />;
  return (
    <>
      <PageSafeArea>
        <Welcome />
      </PageSafeArea>
      <PageLock />
    </>
  );
}
