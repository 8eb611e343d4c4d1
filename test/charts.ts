/** Replaces the chart library: jsdom has no canvas, so charts take up their space, but draw nothing. */
export const init = () => ({ setOption() {}, resize() {}, dispose() {} });
export const use = () => {};
export const CanvasRenderer = {};
