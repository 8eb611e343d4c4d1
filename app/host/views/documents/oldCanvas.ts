// The reader of documents asks a canvas where it is drawing, and hands that back to it. Web views from before Chromium 68, as
// Android 9 was delivered with, know neither; here the canvas keeps account of its steps.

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

// A document that is opened without a browser has no canvas at all.
const canvas = globalThis.CanvasRenderingContext2D?.prototype;
if (canvas && !('getTransform' in canvas)) keepAccount(canvas as Record<string, unknown>);

export {};
