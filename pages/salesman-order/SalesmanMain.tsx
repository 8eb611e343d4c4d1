import { useEffect } from 'react';

import { msg } from '@/app/navigation';
import { Loading } from '@/common';

/** The salesman's way in: menus open it by this name, the forms return to `SourceMain`, so that one takes its place. */
export function SalesmanMain() {
  useEffect(() => {
    msg.emit('router: replace', { routeName: 'SourceMain' });
  }, []);
  return <Loading full />;
}
