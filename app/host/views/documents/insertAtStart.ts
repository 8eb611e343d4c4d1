/** The message that a page posts once there is something to see. */
export const contentShownMessage = 'tarnvik: shown';

/**
 * A script that makes a page report as soon as it has something to show. Many pages are rendered by their scripts long
 * after "load", so the script keeps checking. It ignores:
 * - an `<svg>` with a height of 0, which only defines icons
 * - the text of a hidden page, whose width is 0: `innerText` then includes the code of its scripts
 *
 * The script must also run in the oldest web views.
 */
export const reportContentShownScript = `<script>addEventListener('load', function checkContent() {
  var page = document.documentElement;
  var pictures = page.querySelectorAll('img, canvas, svg, video, iframe, frame, embed, object, [style*="url("]');
  var isDrawn = [].some.call(pictures, function (picture) {
    return picture.getBoundingClientRect().height > 1 && picture.naturalHeight !== 0;
  });
  if (!isDrawn && !(page.offsetWidth && page.innerText.trim())) setTimeout(checkContent, 300);
  else if (window.ReactNativeWebView) ReactNativeWebView.postMessage('${contentShownMessage}');
  else parent.postMessage('${contentShownMessage}', '*');
})</script>`;

/**
 * Inserts something before the content of a page, but after its doctype. Otherwise the browser would ignore the doctype
 * and render the page in quirks mode.
 */
export const insertAtStart = (content: string, html: string) =>
  html.replace(/^\s*(<!doctype[^>]*>)?/i, (doctype) => doctype + content);
