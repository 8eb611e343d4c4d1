// Web views before Chromium 68, such as the one in Android 9, lack canvas functions that the PDF library needs: reading
// the current transform, setting it again, and transformed patterns. This file adds them.

/** A distance that is larger than any page. */
const far = 1e5;

type State = { now: DOMMatrix; saved: DOMMatrix[] };
type Steps = Record<string, (state: State, ...values: number[]) => unknown>;

const steps: Steps = {
  save: (state) => state.saved.push(state.now),
  restore: (state) => (state.now = state.saved.pop() ?? state.now),
  translate: (state, x, y) => (state.now = state.now.translate(x, y)),
  scale: (state, x, y) => (state.now = state.now.scale(x, y)),
  rotate: (state, angle) => (state.now = state.now.rotate((angle * 180) / Math.PI)),
  transform: (state, ...values) => (state.now = state.now.multiply(new DOMMatrix(values))),
  setTransform: (state, ...values) => (state.now = new DOMMatrix(values)),
  resetTransform: (state) => (state.now = new DOMMatrix()),
};

const states = new WeakMap<object, State>();
function stateOf(context: object) {
  const state = states.get(context) ?? { now: new DOMMatrix(), saved: [] };
  states.set(context, state);
  return state;
}

function keepAccount(context: Record<string, unknown>) {
  for (const name of Object.keys(steps)) {
    const draw = context[name] as (...values: number[]) => void;
    context[name] = function (this: object, ...given: [DOMMatrix] | number[]) {
      const [first] = given;
      const values =
        typeof first === 'object' ? [first.a, first.b, first.c, first.d, first.e, first.f] : (given as number[]);
      steps[name](stateOf(this), ...values);
      draw.apply(this, values);
    };
  }
  context.getTransform = function (this: object) {
    return DOMMatrix.fromMatrix(stateOf(this).now);
  };
}

const slants = new WeakMap<object, DOMMatrix>();

/** Makes the canvas support transformed patterns: it clips to the shape, then fills everything with the pattern. */
function slantPatterns(context: CanvasRenderingContext2D) {
  const { fill, fillRect } = context;
  context.fill = function (this: typeof context, ...shape: [Path2D]) {
    const slant = slants.get(this.fillStyle as object);
    if (!slant) return fill.apply(this, shape);
    this.save();
    this.clip(...shape);
    this.transform(slant.a, slant.b, slant.c, slant.d, slant.e, slant.f);
    fillRect.call(this, -far, -far, 2 * far, 2 * far);
    this.restore();
  } as typeof fill;
  context.fillRect = function (...place) {
    if (!slants.has(this.fillStyle as object)) return fillRect.apply(this, place);
    const shape = new Path2D();
    shape.rect(...place);
    this.fill(shape);
  };
  CanvasPattern.prototype.setTransform = function (slant) {
    slants.set(this, slant as DOMMatrix);
  };
}

// Outside a browser or web view, there is no canvas at all.
const canvas = globalThis.CanvasRenderingContext2D?.prototype;
if (canvas && !('getTransform' in canvas)) {
  keepAccount(canvas);
  slantPatterns(canvas);
}

export {};
