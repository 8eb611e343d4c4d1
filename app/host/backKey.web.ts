type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Number of dummy entries in the browser's history. They keep the back button from leaving the app. A single entry is
 * not enough if the user taps the button twice quickly.
 */
const highest = 4;
let place = 0;

/** Adds the dummy entries when the user taps the page. Browsers skip entries that are added without a tap. */
function guard() {
  if (place > 0) return;
  while (place < highest) history.pushState(++place, '');
}

function moved() {
  const before = place;
  // The browser may have gone back several entries at once: some browsers skip all but one of the entries that were
  // added during the same tap.
  place = Number(history.state);
  if (place >= before) return;
  // Go forward to the last dummy entry. Don't add a new one: without a tap on the page, browsers would skip it.
  if (isWanted()) history.go(highest - place);
  // Go back to the app's first history entry, and from there leave the app. If no page was open before the app, a
  // script can't leave it: the user has to use the back button once more.
  else history.go(-place || -1);
}

const isWanted = () => [...handlers].reverse().some((handler) => handler());

/**
 * Listens to the browser's back button. The handlers are called, newest first, until one of them returns `true`. If
 * none does, the browser leaves the app.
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
