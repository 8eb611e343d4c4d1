/** Added in front of the platform's HTML in a web view, so that the page fits the phone's width and can't be zoomed. */
export const customStyle = `
<meta name="viewport" content="width=device-width, initial-scale=0.5, minimum-scale=1.0, maximum-scale=1.0, user-scalable=no">
<style>
* { max-width: 100%; }
body { margin-top: 10px; }
img { margin: 0; padding: 0; border: 0; }
p, li, ul, ol, span { margin-left: 10px; margin-right: 10px; }
</style>
<script>
(function () {
  var lastTouchEnd = 0;
  var options = { passive: false };
  function cancel(event) { event.preventDefault(); }
  document.addEventListener('touchstart', function (event) {
    if (event.touches.length > 1) cancel(event);
  }, options);
  document.addEventListener('touchend', function (event) {
    var now = Date.now();
    if (now - lastTouchEnd <= 300) cancel(event);
    lastTouchEnd = now;
  }, options);
  document.addEventListener('touchmove', function (event) {
    if (event.scale !== undefined && event.scale !== 1) cancel(event);
  }, options);
  ['gesturestart', 'gesturechange', 'gestureend'].forEach(function (name) {
    document.addEventListener(name, cancel, options);
  });
})();
</script>
`;
