type Handler = () => boolean;

const handlers: Handler[] = [];
let guarded = false;

/** One more entry in the browser's history, which its back key takes away instead of the app. */
function guard() {
  if (guarded || handlers.length === 0) return;
  guarded = true;
  history.pushState(null, '');
}

function pressed() {
  if (!guarded) return;
  guarded = false;
  if ([...handlers].reverse().some((handler) => handler())) guard();
  else history.back();
}

/** The browser's back key, as far as the app has something to go back from; the newest listener is asked first. */
export function onBackKey(handler: Handler) {
  if (handlers.length === 0) {
    // Browsers skip entries that a page has made before anybody touched it.
    addEventListener('pointerdown', guard);
    addEventListener('popstate', pressed);
  }
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    if (handlers.length > 0) return;
    removeEventListener('pointerdown', guard);
    removeEventListener('popstate', pressed);
  };
}

/** As if the key was pressed, for a layer that has to answer it. */
export const pressBackKey = () => void [...handlers].reverse().some((handler) => handler());
