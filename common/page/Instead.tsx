import { useEffect } from 'react';

import { msg, type RouteName } from '@/app/navigation';

import { Loading } from '../loading/Loading';

/** Puts another screen in the place of one that was opened without what it needs; the way back leads past both. */
export function Instead({ routeName }: { routeName: RouteName }) {
  useEffect(() => msg.emit('router: replace', { routeName }), [routeName]);
  return <Loading />;
}
