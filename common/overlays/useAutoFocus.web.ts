import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View, ViewProps } from 'react-native';

/** Keeps the focus inside a message, which covers everything else. Returns a function that ends this. */
function keepFocusInside(message: HTMLElement) {
  // Disable only what is already open. A dialog that a page opens later has to work when the message has closed.
  const coveredElements = [...document.body.children].filter(
    (element) => !element.contains(message) && !element.hasAttribute('inert'),
  );
  coveredElements.forEach((element) => element.setAttribute('inert', ''));
  // Browsers before Chromium 102 don't support `inert`. There, react-native-web would move the focus back to the sheet
  // below the message, so hide the focus from it.
  const handleFocus = (event: FocusEvent) => {
    if (event.target instanceof Node && message.contains(event.target)) event.stopImmediatePropagation();
  };
  addEventListener('focus', handleFocus, true);
  return () => {
    removeEventListener('focus', handleFocus, true);
    coveredElements.forEach((element) => element.removeAttribute('inert'));
  };
}

/** The element from which Tab continues after a message, until something else gets the focus. */
let tabStartElement: HTMLElement | undefined;

/**
 * Moves the keyboard focus into a layer when it opens, so that the next Tab reaches its buttons. A message also keeps
 * the focus. When it closes, Tab continues from the element that had the focus before.
 */
export function useAutoFocus(isMessage = false) {
  const ref = useRef<View>(null);
  const releaseFocusRef = useRef<() => void>(undefined);
  // A layout effect, because the message's button may open a text field that takes the focus as soon as it appears.
  useLayoutEffect(() => () => releaseFocusRef.current?.(), []);
  useEffect(() => {
    const layer = ref.current as unknown as HTMLElement;
    const activeElement = document.activeElement as HTMLElement;
    // Nothing has the focus if this message follows another one, such as the question whether to send the form.
    const previousElement = activeElement === document.body ? (tabStartElement ?? activeElement) : activeElement;
    if (isMessage) releaseFocusRef.current = keepFocusInside(layer);
    if (!layer.contains(previousElement)) layer.focus({ preventScroll: true });
    if (!isMessage) return;
    return () => {
      // Something else may have the focus by now, such as a field of the next page.
      if (document.activeElement !== document.body) return;
      // A text field would open the phone's keyboard. So would a sheet that has opened in the meantime: it takes the
      // focus from everything outside, and may pass it to its own text field.
      const newestModal = [...document.querySelectorAll('[aria-modal]')].at(-1);
      if (previousElement.matches('input, textarea') || newestModal?.contains(previousElement) === false) return;
      previousElement.focus({ preventScroll: true });
      // If this is a submit button whose reply was lost, the next Enter or Space must not send the money again. After
      // `blur`, no key reaches the button, but Tab still continues from there.
      previousElement.blur();
      tabStartElement = previousElement;
      addEventListener('focus', () => (tabStartElement = undefined), { capture: true, once: true });
    };
  }, [isMessage]);
  return { ref, tabIndex: -1 as const, style: { outlineStyle: 'none' } as unknown as ViewProps['style'] };
}
