/*
 * Checks for each client, including an empty one, that its service menu only leads to routes in
 * the screen table.
 */
import { createMenuTree, type MenuNode, serviceMenuOf } from '@/sandbox/menus';

import { screens } from './screens';

const routesOf = (nodes: MenuNode[]): string[] => nodes.flatMap(({ url, children }) => [url, ...routesOf(children)]);

test.each(['driver', 'enterprise', 'consignor', ''])('every menu entry opens a page (client: %j)', (client) => {
  const { coreEntries, valueAddedEntries } = serviceMenuOf(client);
  const routes = routesOf([...createMenuTree(client, coreEntries), ...valueAddedEntries]).filter(Boolean);
  // Without this minimum, an empty menu would pass the next check.
  expect(routes.length).toBeGreaterThan(4);
  expect(routes.filter((route) => !(route in screens))).toEqual([]);
});
