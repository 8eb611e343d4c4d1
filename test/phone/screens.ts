import { screen } from '@testing-library/react-native';

import { screens } from '@/app/root/screens';

import { goBack, openApp, openRoute, tap } from './app';
import { routeSampleOf } from './routeSamples';

type RenderedNode = { type: string; props: { title?: string }; children: (RenderedNode | string)[] | null };

/**
 * Pages that only say that their record is missing. Either a user has to create it first, or its number changes every
 * day and can't be in the sample params.
 */
const pagesWithoutRecord = [
  'ContractPriceRecord',
  'DriverMapViewLine',
  'FactoringRequestedPayDetails',
  'OilPlatformQVAddOilFeedBack',
  'QvyhShellEntAllocationDetail',
];

/** Tabs, which are part of the home page, and pages that immediately lead to another page. */
const tabsAndRedirects = [
  'Welcome',
  'CommonMainEnterprise',
  'CommonUser',
  'DriverMain',
  'DriverSourceMain',
  'DriverWayOrder',
  'SalesmanMain',
];

/**
 * Returns a message for each string that is not inside a `Text`. Such strings crash the app on phones, even though
 * browsers render them.
 */
function describeLooseTexts(node: RenderedNode | string, parentType = ''): string[] {
  if (typeof node === 'string') return parentType === 'Text' ? [] : [`"${node}" is in ${parentType}, not in Text`];
  return (node.children ?? []).flatMap((child) => describeLooseTexts(child, node.type));
}

/**
 * Whether a page is open. The native stack gives every open page a hidden header, whose title is the name of the route.
 */
const isOpen = (name: string, node: RenderedNode | string): boolean =>
  typeof node === 'object' &&
  ((node.type === 'RNSScreenStackHeaderConfig' && node.props.title === name) ||
    (node.children ?? []).some((child) => isOpen(name, child)));

/**
 * Renders the app's pages with the sandbox's data: one of `partCount` parts. The pages are sorted by account, so
 * that each part needs few logins.
 */
export function testScreens(partNumber: number, partCount: number) {
  const routeNames = Object.keys(screens).sort((a, b) =>
    routeSampleOf(a).account.localeCompare(routeSampleOf(b).account),
  );
  const partRouteNames = routeNames.slice(
    ((partNumber - 1) * routeNames.length) / partCount,
    (partNumber * routeNames.length) / partCount,
  );

  test.each([...new Set(partRouteNames.map((name) => routeSampleOf(name).account))])(
    'the pages of the account "%s" render on a phone',
    async (account) => {
      const problemsByRoute: Record<string, string[]> = {};
      let problems: string[] = [];
      // React reports rendering errors through `console.error`.
      jest
        .spyOn(console, 'error')
        .mockImplementation((...args) => void problems.push(args.join(' ').trim().slice(0, 300)));
      await openApp(account);
      for (const name of partRouteNames.filter((routeName) => routeSampleOf(routeName).account === account)) {
        problems = [];
        const { params, listRoute, textToTap } = routeSampleOf(name);
        await openRoute(listRoute ?? name, listRoute ? routeSampleOf(listRoute).params : params);
        if (textToTap) await tap(textToTap);
        const tree = screen.toJSON() as unknown as RenderedNode;
        if (!isOpen(name, tree) && !tabsAndRedirects.includes(name)) problems.push('The page did not open');
        const hasLoadFailed = screen.queryAllByText('重新加载').length > 0;
        if (hasLoadFailed && !pagesWithoutRecord.includes(name)) problems.push('The page could not load its data');
        if (!hasLoadFailed && pagesWithoutRecord.includes(name))
          problems.push('The page has a record: remove it from pagesWithoutRecord');
        problems.push(...describeLooseTexts(tree));
        if (problems.length) problemsByRoute[name] = problems;
        await goBack();
        if (listRoute) await goBack();
      }
      expect(problemsByRoute).toEqual({});
    },
    900_000,
  );
}
