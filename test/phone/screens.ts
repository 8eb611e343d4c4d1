import { screen } from '@testing-library/react-native';

import { screens } from '@/app/root/screens';

import { leave, open, openApp, tap } from './app';
import { moveTo } from './moves';

type Node = { type: string; props: { title?: string }; children: (Node | string)[] | null };

/** Of these the sandbox has no record until somebody makes one, or names it by the day: they only say so. */
const recordless = [
  'ContractPriceRecord',
  'DriverMapViewLine',
  'FactoringRequestedPayDetails',
  'OilPlatformQVAddOilFeedBack',
  'QvyhShellEntAllocationDetail',
];

/** Tabs, which the home shows, and pages that lead on at once. */
const elsewhere = [
  'Welcome',
  'CommonMainEnterprise',
  'CommonUser',
  'DriverSourceMain',
  'DriverWayOrder',
  'SalesmanMain',
];

/** Phones end the app when a text stands outside a `Text`; browsers draw it. */
function looseTexts(node: Node | string, parent = ''): string[] {
  if (typeof node === 'string') return parent === 'Text' ? [] : [`"${node}" stands in ${parent}`];
  return (node.children ?? []).flatMap((child) => looseTexts(child, node.type));
}

/** The phone's own stack names each page that it holds. */
const isOpen = (name: string, node: Node | string): boolean =>
  typeof node === 'object' &&
  ((node.type === 'RNSScreenStackHeaderConfig' && node.props.title === name) ||
    (node.children ?? []).some((child) => isOpen(name, child)));

/** Draws one of so many parts of all screens, with the data of the sandbox; those of one user come together. */
export function drawScreens(part: number, parts: number) {
  const all = Object.keys(screens).sort((a, b) => moveTo(a).as.localeCompare(moveTo(b).as));
  const mine = all.slice(((part - 1) * all.length) / parts, (part * all.length) / parts);

  test.each([...new Set(mine.map((name) => moveTo(name).as))])(
    'phones draw the screens of "%s"',
    async (account) => {
      const faults: Record<string, string[]> = {};
      let told: string[] = [];
      // React tells here what it could not draw.
      jest
        .spyOn(console, 'error')
        .mockImplementation((...words) => void told.push(words.join(' ').trim().slice(0, 300)));
      await openApp(account);
      for (const name of mine.filter((one) => moveTo(one).as === account)) {
        told = [];
        const { params, on, tap: text } = moveTo(name);
        await open(on ?? name, on ? moveTo(on).params : params);
        if (text) await tap(text);
        const drawn = screen.toJSON() as unknown as Node;
        if (!isOpen(name, drawn) && !elsewhere.includes(name)) told.push('It did not open');
        const isEmpty = screen.queryAllByText('重新加载').length > 0;
        if (isEmpty && !recordless.includes(name)) told.push('It did not get what it shows');
        if (!isEmpty && recordless.includes(name)) told.push('It has a record now');
        told.push(...looseTexts(drawn));
        if (told.length) faults[name] = told;
        await leave();
        if (on) await leave();
      }
      expect(faults).toEqual({});
    },
    900_000,
  );
}
