// Polyfills for functions that the app, its map and its document reader use. They support browsers from Chromium 80 on,
// and even older web views.

function fill(owner: object, functions: Record<string, (...values: never[]) => unknown>) {
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
  }
}

function at(this: ArrayLike<unknown>, index: number) {
  return this[index < 0 ? this.length + index : index];
}
[Array.prototype, String.prototype, Object.getPrototypeOf(Uint8Array.prototype)].forEach((owner) =>
  fill(owner, { at }),
);

type Test = (value: unknown, index: number, list: unknown[]) => unknown;
fill(Array.prototype, {
  findLastIndex(this: unknown[], test: Test) {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index, this)) index--;
    return index;
  },
  findLast(this: unknown[], test: Test) {
    return this[this.findLastIndex(test)];
  },
  flatMap(this: unknown[], change: Test) {
    return ([] as unknown[]).concat(...this.map(change));
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
});
// Before Chromium 70, sorting can change the order of equal values, and the document reader would lose characters.
const sort = Array.prototype.sort;
const keepsOrder = Array.from({ length: 12 }, (_, index) => index)
  .sort(() => 0)
  .every((value, index) => value === index);
if (!keepsOrder) {
  const value = function <Value>(this: Value[], compare?: (one: Value, other: Value) => number) {
    if (!compare) return sort.call(this);
    const known = this.filter((item) => item !== undefined).map((item, place) => ({ one: item, place }));
    sort.call(known, (a: (typeof known)[0], b: (typeof known)[0]) => compare(a.one, b.one) || a.place - b.place);
    known.forEach(({ one }, place) => (this[place] = one));
    return this.fill(undefined as Value, known.length);
  };
  Object.defineProperty(Array.prototype, 'sort', { value, configurable: true, writable: true });
}
// Hide Expo's own polyfill of `flat` from `for … in` loops over arrays. The document reader throws an error if such a
// loop finds anything in an empty array.
Object.defineProperty(Array.prototype, 'flat', { enumerable: false });
fill(Promise, {
  allSettled: (all: Promise<unknown>[]) =>
    Promise.all(
      all.map((item) =>
        Promise.resolve(item).then(
          (value) => ({ status: 'fulfilled', value }),
          (reason) => ({ status: 'rejected', reason }),
        ),
      ),
    ),
});
fill(String.prototype, {
  replaceAll(this: string, search: string | RegExp, text: string) {
    const every = typeof search === 'string' ? new RegExp(search.replace(/[^\w\s]/g, '\\$&'), 'g') : search;
    return this.replace(every, text);
  },
});
fill(Object, { hasOwn: (owner: object, name: string) => Object.prototype.hasOwnProperty.call(owner, name) });

/** Copies bytes, arrays and plain objects. Returns transferred objects and browser objects as they are. */
function structuredClone(value: unknown, options?: { transfer?: unknown[] } | null) {
  const copies = new Map<unknown, unknown>((options?.transfer ?? []).map((given) => [given, given]));
  function copy(part: unknown): unknown {
    if (copies.has(part)) return copies.get(part);
    if (part instanceof ArrayBuffer) return part.slice(0);
    if (ArrayBuffer.isView(part)) return copies.has(part.buffer) ? part : (part as Uint8Array).slice();
    const isList = Array.isArray(part);
    if (!isList && Object.prototype.toString.call(part) !== '[object Object]') return part;
    const made: Record<string, unknown> = isList ? ([] as never) : {};
    copies.set(part, made);
    for (const [name, field] of Object.entries(part as object)) made[name] = copy(field);
    return made;
  }
  return copy(value);
}
fill(globalThis, { structuredClone });

export {};
