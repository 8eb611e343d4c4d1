import { useEffect } from 'react';

import { msg, type RouteName } from '@/app/navigation';

import { Loading } from '../loading/Loading';

/** Puts another screen in the place of this one; the way back leads past both. */
export function Redirect({ routeName }: { routeName: RouteName }) {
  useEffect(() => msg.emit('router: replace', { routeName }), [routeName]);
  return <Loading />;
}
