/** Takes the place of the chart library: jsdom has no canvas, so charts keep their room and draw nothing. */
export const init = () => ({ setOption() {}, resize() {}, dispose() {} });
export const use = () => {};
export const CanvasRenderer = {};
