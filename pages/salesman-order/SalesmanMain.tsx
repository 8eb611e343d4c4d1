import { Redirect } from '@/common/page/Redirect';

/**
 * The salesman's entry page. Menus open it by this name, but the forms return to `SourceMain`, so that page replaces
 * this one.
 */
export const SalesmanMain = () => <Redirect routeName="SourceMain" />;
