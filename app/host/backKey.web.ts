type Handler = () => boolean;

const handlers: Handler[] = [];

/**
 * Number of dummy entries in the browser's history. They keep the back button from leaving the app. A single entry is
 * not enough if the user taps the button twice quickly.
 */
const dummyEntryCount = 4;
let currentEntryIndex = 0;

/** Adds the dummy entries when the user taps the page. Browsers skip entries that are added without a tap. */
function addDummyEntries() {
  if (currentEntryIndex > 0) return;
  while (currentEntryIndex < dummyEntryCount) history.pushState(++currentEntryIndex, '');
}

function handlePopState() {
  const previousEntryIndex = currentEntryIndex;
  // The browser may have gone back several entries at once: some browsers skip all but one of the entries that were
  // added during the same tap.
  currentEntryIndex = Number(history.state);
  if (currentEntryIndex >= previousEntryIndex) return;
  // Go forward to the last dummy entry. Don't add a new one: without a tap on the page, browsers would skip it.
  if (callHandlers()) history.go(dummyEntryCount - currentEntryIndex);
  // Go back to the app's first history entry, and from there leave the app. If no page was open before the app, a
  // script can't leave it: the user has to use the back button once more.
  else history.go(-currentEntryIndex || -1);
}

const callHandlers = () => [...handlers].reverse().some((handler) => handler());

/**
 * Listens to the browser's back button. The handlers are called, newest first, until one of them returns `true`. If
 * none does, the browser leaves the app.
 */
export function onBackKey(handler: Handler) {
  if (handlers.length === 0) {
    // The history entries survive a reload.
    currentEntryIndex = Number(history.state);
    addEventListener('click', addDummyEntries, true);
    addEventListener('popstate', handlePopState);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    removeEventListener('click', addDummyEntries, true);
    removeEventListener('popstate', handlePopState);
  };
}

/** Calls the listeners as if the user had pressed the back button. */
export const pressBackKey = () => void callHandlers();
