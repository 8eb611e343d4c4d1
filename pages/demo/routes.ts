import { lazyScreens, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `part` is the name of a widget gallery. */
    Test: { part?: string };
    Button: NoParams;
    Tabs: NoParams;
    ListViewDemo: NoParams;
    IQKeyboardManager: NoParams;
  }
}

/** Pages for viewing the shared widgets and trying them out. Nothing in the app links to them. */
export const routes = lazyScreens(() => import('./screens'), {
  Test: {},
  Button: { title: 'Button' },
  Tabs: { title: 'Tabs' },
  ListViewDemo: { title: '列表' },
  IQKeyboardManager: { title: 'IQKeyboardManager' },
});
