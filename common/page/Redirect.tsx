import { useEffect } from 'react';

import { msg, type RouteName } from '@/app/navigation';

import { Loading } from '../loading/Loading';

/** Replaces this page with another one. The user can't go back to this page. */
export function Redirect({ routeName }: { routeName: RouteName }) {
  useEffect(() => msg.emit('router: replace', { routeName }), [routeName]);
  return <Loading />;
}
