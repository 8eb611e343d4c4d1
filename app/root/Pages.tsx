import { useLayoutEffect, useState } from 'react';

import { PageRoom } from '@/common/page/edges';
import { Hold } from '@/common/page/Hold';
import { Welcome } from '@/pages/login/Welcome';

import { launch } from './launch';
import { Navigator } from './Navigator';

/** All pages. A slow phone takes its time for the navigator, which nobody needs before the launch screen leads on. */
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
      <Hold />
    </>
  );
}
