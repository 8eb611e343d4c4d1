type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Number of history entries that are added above the one where the app was opened, so that the browser's back button
 * removes one of them instead of leaving the app. Browsers skip entries that a page adds without a tap, so all are
 * added within one tap. After each use of the back button, the app moves forward to the last entry again. With a single
 * entry, a user who taps the back button twice quickly would leave the app before that.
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
  // It doesn't matter how many entries the browser went back: some browsers skip all but one of those that were added
  // within one tap.
  if (isWanted()) history.go(highest - place);
  // Leaves the app. If no page was open before it, only the back button itself can do that, and only from the lowest
  // entry.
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

/** Runs the listeners, as if the user had tapped the back button. */
export const pressBackKey = () => void isWanted();
