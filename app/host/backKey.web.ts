type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Entries of the browser's history above the one where the app was opened: the back key takes them away instead of the app.
 * It skips those that a page has made without a tap, so all are made within one, and the page only moves up again after
 * each press. A single one would be too slow for who presses quickly.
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
  // However far it went: some browsers skip all but one of the entries that a single tap has made.
  if (isWanted()) history.go(highest - place);
  // Without a page before the app only the key itself can leave it, and only from the lowest entry.
  else history.go(-place || -1);
}

const isWanted = () => [...handlers].reverse().some((handler) => handler());

/** The browser's back key, as far as the app has something to go back from; the newest listener is asked first. */
export function onBackKey(handler: Handler) {
  if (handlers.length === 0) {
    // A reload keeps the entries.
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

/** As if the key was pressed, for a layer that has to answer it. */
export const pressBackKey = () => void isWanted();
