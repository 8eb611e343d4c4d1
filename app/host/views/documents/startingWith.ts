/** What a page that the app shows as a text says once it has come up. */
export const hasComeUp = 'tarnvik: shown';

/** Puts something in front of all that a page holds; before its "doctype" it would be drawn as pages once were. */
export const startingWith = (first: string, html: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, (doctype) => doctype + first);
