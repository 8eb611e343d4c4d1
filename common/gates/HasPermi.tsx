import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { useStore } from '@/app/stores';

type HasPermiProps = { permissions?: readonly string[]; children?: ReactNode };

/** Draws its content for those who may do one of the things named, also when that is only known later. */
export const HasPermi = observer(function HasPermi({ permissions = [], children }: HasPermiProps) {
  return useStore().authorityStore.may(...permissions) ? children : null;
});
