export { EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';
export { EntryTileStrip } from './EntryTileStrip';
export { HomeBar } from './HomeBar';
export { HomeFrame, ScrollingHeader } from './HomeFrame';
export { getChildEntries, getHomeEntries, getVisibleEntries } from './menu';
export { MenuCell } from './MenuCell';
export { MenusGate } from '@/common/gates/MenusGate';
export { type EnterpriseDrawerCallbacks, openEnterpriseDrawer } from './openEnterpriseDrawer';
export { useMenuReload } from './useMenuReload';
