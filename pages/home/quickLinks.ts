import type { MenuNode } from '@/app/stores';

/** The maximum number of links on the home page. */
export const mostLinks = 11;

/** The watermark camera is always on the home page. */
export const isFixed = ({ code }: MenuNode) => code === 'watermark_camera_qvapp_home_qyyg';

export const isLinked = (links: MenuNode[], { id }: MenuNode) => links.some((link) => link.id === id);

/** Gives the first link the highest number, because the platform sorts in descending order. */
export const numbered = (links: MenuNode[]) => links.map((link, place) => ({ ...link, sort: links.length - place }));
