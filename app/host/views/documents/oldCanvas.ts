// Web views before Chromium 68, such as the one in Android 9, lack canvas functions that the PDF library needs: reading
// the current transform, setting it again, and transformed patterns. This file adds them.

/** A distance that is larger than any page. */
const hugeDistance = 1e5;

type State = { matrix: DOMMatrix; savedMatrices: DOMMatrix[] };
type TransformUpdates = Record<string, (state: State, ...values: number[]) => unknown>;

const transformUpdates: TransformUpdates = {
  save: (state) => state.savedMatrices.push(state.matrix),
  restore: (state) => (state.matrix = state.savedMatrices.pop() ?? state.matrix),
  translate: (state, x, y) => (state.matrix = state.matrix.translate(x, y)),
  scale: (state, x, y) => (state.matrix = state.matrix.scale(x, y)),
  rotate: (state, angle) => (state.matrix = state.matrix.rotate((angle * 180) / Math.PI)),
  transform: (state, ...values) => (state.matrix = state.matrix.multiply(new DOMMatrix(values))),
  setTransform: (state, ...values) => (state.matrix = new DOMMatrix(values)),
  resetTransform: (state) => (state.matrix = new DOMMatrix()),
};

const states = new WeakMap<object, State>();
function getTransformState(context: object) {
  const state = states.get(context) ?? { matrix: new DOMMatrix(), savedMatrices: [] };
  states.set(context, state);
  return state;
}

function trackTransforms(context: Record<string, unknown>) {
  for (const name of Object.keys(transformUpdates)) {
    const originalMethod = context[name] as (...values: number[]) => void;
    context[name] = function (this: object, ...args: [DOMMatrix] | number[]) {
      const [matrix] = args;
      const values =
        typeof matrix === 'object' ? [matrix.a, matrix.b, matrix.c, matrix.d, matrix.e, matrix.f] : (args as number[]);
      transformUpdates[name](getTransformState(this), ...values);
      originalMethod.apply(this, values);
    };
  }
  context.getTransform = function (this: object) {
    return DOMMatrix.fromMatrix(getTransformState(this).matrix);
  };
}

const patternTransforms = new WeakMap<object, DOMMatrix>();

/** Makes the canvas support transformed patterns: it clips to the shape, then fills everything with the pattern. */
function supportPatternTransforms(context: CanvasRenderingContext2D) {
  const { fill, fillRect } = context;
  context.fill = function (this: typeof context, ...fillArgs: [Path2D]) {
    const patternTransform = patternTransforms.get(this.fillStyle as object);
    if (!patternTransform) return fill.apply(this, fillArgs);
    this.save();
    this.clip(...fillArgs);
    this.transform(
      patternTransform.a,
      patternTransform.b,
      patternTransform.c,
      patternTransform.d,
      patternTransform.e,
      patternTransform.f,
    );
    fillRect.call(this, -hugeDistance, -hugeDistance, 2 * hugeDistance, 2 * hugeDistance);
    this.restore();
  } as typeof fill;
  context.fillRect = function (...rect) {
    if (!patternTransforms.has(this.fillStyle as object)) return fillRect.apply(this, rect);
    const shape = new Path2D();
    shape.rect(...rect);
    this.fill(shape);
  };
  CanvasPattern.prototype.setTransform = function (patternTransform) {
    patternTransforms.set(this, patternTransform as DOMMatrix);
  };
}

// Outside a browser or web view, there is no canvas at all.
const contextPrototype = globalThis.CanvasRenderingContext2D?.prototype;
if (contextPrototype && !('getTransform' in contextPrototype)) {
  trackTransforms(contextPrototype);
  supportPatternTransforms(contextPrototype);
}

export {};
