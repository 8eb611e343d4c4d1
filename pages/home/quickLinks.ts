import type { MenuNode } from '@/app/stores';

export const maxLinks = 11;

/** The watermark camera is always on the home page. */
export const isFixedLink = ({ code }: MenuNode) => code === 'watermark_camera_qvapp_home_qyyg';

export const isLinked = (links: MenuNode[], { id }: MenuNode) => links.some((link) => link.id === id);

/** Gives the first link the highest number, because the platform sorts in descending order. */
export const withDescendingSortNumbers = (links: MenuNode[]) =>
  links.map((link, index) => ({ ...link, sort: links.length - index }));
