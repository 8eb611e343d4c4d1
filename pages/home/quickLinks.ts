import type { MenuNode } from '@/app/stores';

/** How many links fit on the home. */
export const mostLinks = 11;

/** The watermark camera stays on every home. */
export const isFixed = ({ code }: MenuNode) => code === 'watermark_camera_qvapp_home_qyyg';

export const isLinked = (links: MenuNode[], { id }: MenuNode) => links.some((link) => link.id === id);

/** The platform puts the highest number first. */
export const numbered = (links: MenuNode[]) => links.map((link, place) => ({ ...link, sort: links.length - place }));
