type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Number of extra history entries that the app adds, so that the browser's back button goes back to the previous entry
 * instead of leaving the app. Browsers skip entries that a page adds without a tap. So the app adds all of them during
 * one tap, and after each use of the back button it moves forward to the last entry instead of adding a new one. With
 * only one extra entry, a user who taps the back button twice quickly would leave the app before it has moved forward.
 */
const highest = 4;
let place = 0;

function guard() {
  if (place > 0) return;
  while (place < highest) history.pushState(++place, '');
}

function moved() {
  const before = place;
  place = Number(history.state);
  if (place >= before) return;
  // The browser may have gone back several entries at once: some browsers skip all but one of the entries that were
  // added during the same tap.
  if (isWanted()) history.go(highest - place);
  // Go back to the app's first history entry, and from there leave the app. If no page was open before the app, a
  // script can't leave it: the user has to use the back button once more.
  else history.go(-place || -1);
}

const isWanted = () => [...handlers].reverse().some((handler) => handler());

/**
 * Listens to the browser's back button. The newest handler is called first; if it returns `true`, the others are not
 * called. If no handler returns `true`, the browser leaves the app.
 */
export function onBackKey(handler: Handler) {
  if (handlers.length === 0) {
    // The history entries survive a reload.
    place = Number(history.state);
    addEventListener('click', guard, true);
    addEventListener('popstate', moved);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    removeEventListener('click', guard, true);
    removeEventListener('popstate', moved);
  };
}

/** Calls the listeners as if the user had pressed the back button. */
export const pressBackKey = () => void isWanted();
