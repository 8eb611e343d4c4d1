import { lazyScreens, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `part` names a gallery of widgets. */
    Test: { part?: string };
    Button: NoParams;
    Tabs: NoParams;
    ListViewDemo: NoParams;
    IQKeyboardManager: NoParams;
  }
}

/** Pages to try and to look at the shared widgets; nothing in the app leads here. */
export const routes = lazyScreens(() => import('./screens'), {
  Test: {},
  Button: { title: 'Button' },
  Tabs: { title: 'Tabs' },
  ListViewDemo: { title: '列表' },
  IQKeyboardManager: { title: 'IQKeyboardManager' },
});
