export { EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';
export { EntryTileStrip } from './EntryTileStrip';
export { HomeBar } from './HomeBar';
export { HomeFrame, ScrollingHeader } from './HomeFrame';
export { findEntries, homeMenu, visibleEntries } from './menu';
export { MenuCell } from './MenuCell';
export { MenusLoaded } from '@/common/gates/MenusLoaded';
export { type DrawerActions, openEnterpriseDrawer } from './openEnterpriseDrawer';
export { useMenuReload } from './useMenuReload';
