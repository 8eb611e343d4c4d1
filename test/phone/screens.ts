import { screen } from '@testing-library/react-native';

import { screens } from '@/app/root/screens';

import { goBack, openApp, openRoute, tap } from './app';
import { routeSampleOf } from './routeSamples';

type Node = { type: string; props: { title?: string }; children: (Node | string)[] | null };

/**
 * Pages that only say that their record is missing. Either a user has to create it first, or its number changes every
 * day and can't be in the sample params.
 */
const recordless = [
  'ContractPriceRecord',
  'DriverMapViewLine',
  'FactoringRequestedPayDetails',
  'OilPlatformQVAddOilFeedBack',
  'QvyhShellEntAllocationDetail',
];

/** Tabs, which are part of the home page, and pages that immediately lead to another page. */
const elsewhere = [
  'Welcome',
  'CommonMainEnterprise',
  'CommonUser',
  'DriverSourceMain',
  'DriverWayOrder',
  'SalesmanMain',
];

/** Returns strings that are not inside a `Text`. They crash the app on phones, even though browsers render them. */
function looseTexts(node: Node | string, parent = ''): string[] {
  if (typeof node === 'string') return parent === 'Text' ? [] : [`"${node}" stands in ${parent}`];
  return (node.children ?? []).flatMap((child) => looseTexts(child, node.type));
}

/**
 * Whether a page is open. The native stack gives every open page a hidden header, whose title is the name of the route.
 */
const isOpen = (name: string, node: Node | string): boolean =>
  typeof node === 'object' &&
  ((node.type === 'RNSScreenStackHeaderConfig' && node.props.title === name) ||
    (node.children ?? []).some((child) => isOpen(name, child)));

/**
 * Renders the app's pages with the sandbox's data: part number `part` of `parts`. The pages are sorted by account, so
 * that each part needs few logins.
 */
export function testScreens(part: number, parts: number) {
  const all = Object.keys(screens).sort((a, b) => routeSampleOf(a).account.localeCompare(routeSampleOf(b).account));
  const mine = all.slice(((part - 1) * all.length) / parts, (part * all.length) / parts);

  test.each([...new Set(mine.map((name) => routeSampleOf(name).account))])(
    'the pages of the account "%s" render on a phone',
    async (account) => {
      const faults: Record<string, string[]> = {};
      let told: string[] = [];
      // React reports rendering errors through `console.error`.
      jest
        .spyOn(console, 'error')
        .mockImplementation((...words) => void told.push(words.join(' ').trim().slice(0, 300)));
      await openApp(account);
      for (const name of mine.filter((item) => routeSampleOf(item).account === account)) {
        told = [];
        const { params, listRoute, tapText: text } = routeSampleOf(name);
        await openRoute(listRoute ?? name, listRoute ? routeSampleOf(listRoute).params : params);
        if (text) await tap(text);
        const drawn = screen.toJSON() as unknown as Node;
        if (!isOpen(name, drawn) && !elsewhere.includes(name)) told.push('It did not open');
        const isEmpty = screen.queryAllByText('重新加载').length > 0;
        if (isEmpty && !recordless.includes(name)) told.push('It did not get what it shows');
        if (!isEmpty && recordless.includes(name)) told.push('It has a record now');
        told.push(...looseTexts(drawn));
        if (told.length) faults[name] = told;
        await goBack();
        if (listRoute) await goBack();
      }
      expect(faults).toEqual({});
    },
    900_000,
  );
}
