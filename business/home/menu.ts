import type { MenuNode } from '@/app/stores';

/** The platform sends 1 for entries that should be shown. */
export const getVisibleEntries = (entries: MenuNode[] = []) => entries.filter(({ isRender }) => isRender === 1);

/** Returns the children of the node with this code. */
export const getChildEntries = (nodes: MenuNode[], code: string) =>
  nodes.find((node) => node.code === code)?.children ?? [];

/** Returns the menu entries for the home page of the current identity. */
export const getHomeEntries = (tree: MenuNode[]) => getChildEntries(tree, 'home');
