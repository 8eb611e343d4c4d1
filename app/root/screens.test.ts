import { type MenuNode, menuTree, servicesOf } from '@/sandbox/menus';

import { screens } from './screens';

const routesOf = (nodes: MenuNode[]): string[] => nodes.flatMap(({ url, children }) => [url, ...routesOf(children)]);

test.each(['driver', 'enterprise', 'consignor', ''])('every menu entry opens a page (client: %j)', (client) => {
  const { core, value } = servicesOf(client);
  const routes = routesOf([...menuTree(client, core), ...value]).filter(Boolean);
  expect(routes.length).toBeGreaterThan(4);
  expect(routes.filter((route) => !(route in screens))).toEqual([]);
});
