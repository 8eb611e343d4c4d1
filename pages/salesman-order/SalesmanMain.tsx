import { Redirect } from '@/common/page/Redirect';

/**
 * The salesman's entry page. Menus open it by this name, but the forms return to `SourceMain`, so this page only
 * redirects there.
 */
export const SalesmanMain = () => <Redirect routeName="SourceMain" />;
