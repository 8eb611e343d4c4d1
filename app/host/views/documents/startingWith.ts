/** What a page that the app shows as a text says once it has come up. */
export const hasComeUp = 'tarnvik: shown';

/**
 * Has a page say so once there is something to see: many are drawn by their scripts long after "load", and until then hold
 * no more than a sheet of icons, which has no height. The text of a page without a width would be that of its scripts. The
 * oldest web views run this, too.
 */
export const tell = `<script>addEventListener('load', function look() {
  var page = document.documentElement;
  var pictures = page.querySelectorAll('img, canvas, svg, video, iframe, frame, embed, object, [style*="url("]');
  var isDrawn = [].some.call(pictures, function (picture) {
    return picture.getBoundingClientRect().height > 1 && picture.naturalHeight !== 0;
  });
  if (!isDrawn && !(page.offsetWidth && page.innerText.trim())) setTimeout(look, 300);
  else if (window.ReactNativeWebView) ReactNativeWebView.postMessage('${hasComeUp}');
  else parent.postMessage('${hasComeUp}', '*');
})</script>`;

/** Puts something in front of all that a page holds; before its "doctype" it would be drawn as pages once were. */
export const startingWith = (first: string, html: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, (doctype) => doctype + first);
