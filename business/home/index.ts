export { EnterpriseSwitchPanel } from './EnterpriseSwitchPanel';
export { EntryTileStrip } from './EntryTileStrip';
export { HomeBar } from './HomeBar';
export { HomeFrame, PageHead } from './HomeFrame';
export { entriesOf, homeMenu, shownOf } from './menu';
export { MenuCell } from './MenuCell';
export { MenusLoaded } from '@/common/gates/MenusLoaded';
export { type DrawerActions, openEnterprises } from './openEnterprises';
export { useMenuReload } from './useMenuReload';
