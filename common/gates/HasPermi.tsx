import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { useStore } from '@/app/stores';

type HasPermiProps = { permissions?: readonly string[]; children?: ReactNode };

/** Shows its content to users who have at least one of the permissions, even if the permissions load later. */
export const HasPermi = observer(function HasPermi({ permissions = [], children }: HasPermiProps) {
  return useStore().authorityStore.hasPermission(...permissions) ? children : null;
});
