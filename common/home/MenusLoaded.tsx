import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';

import { LoadFailed } from '../loading/LoadFailed';
import { Loading } from '../loading/Loading';

/** What a home shows by the menus: nobody may take those that got lost for functions that he does not have. */
export const MenusLoaded = observer(function MenusLoaded({ children }: { children: ReactNode }) {
  const { lacksMenus, reloadMenus } = useStore().authorityStore;
  if (lacksMenus === 'failed') return <LoadFailed onRetry={reloadMenus} />;
  if (lacksMenus) return <Loading text="正在加载中..." style={{ paddingVertical: px2dp(200) }} />;
  return children;
});
