import { Redirect } from '@/common/page/Redirect';

/** The salesman's way in: menus open it by this name, the forms return to `SourceMain`, so that one takes its place. */
export const SalesmanMain = () => <Redirect routeName="SourceMain" />;
