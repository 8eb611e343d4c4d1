import type { MenuNode } from '@/app/stores';

/** The platform sends 1 for what is to be seen. */
export const shownOf = (entries: MenuNode[] = []) => entries.filter(({ isRender }) => isRender === 1);

/** The entries below a node, found by its code. */
export const entriesOf = (nodes: MenuNode[], code: string) => nodes.find((node) => node.code === code)?.children ?? [];

/** What the platform lays out on the home of the present identity. */
export const homeMenu = (tree: MenuNode[]) => entriesOf(tree, 'home');
