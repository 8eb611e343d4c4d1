// Polyfills for functions that the app, its map and its document reader use. They support browsers from Chromium 80 on,
// and even older web views.

function addMissingFunctions(owner: object, functions: Record<string, (...values: never[]) => unknown>) {
  for (const [name, value] of Object.entries(functions)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
  }
}

function at(this: ArrayLike<unknown>, index: number) {
  return this[index < 0 ? this.length + index : index];
}
[Array.prototype, String.prototype, Object.getPrototypeOf(Uint8Array.prototype)].forEach((owner) =>
  addMissingFunctions(owner, { at }),
);

type Callback = (value: unknown, index: number, list: unknown[]) => unknown;
addMissingFunctions(Array.prototype, {
  findLastIndex(this: unknown[], callback: Callback) {
    let index = this.length - 1;
    while (index >= 0 && !callback(this[index], index, this)) index--;
    return index;
  },
  findLast(this: unknown[], callback: Callback) {
    return this[this.findLastIndex(callback)];
  },
  flatMap(this: unknown[], callback: Callback) {
    return ([] as unknown[]).concat(...this.map(callback));
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
});
// Before Chromium 70, sorting can change the order of equal values, and the document reader would lose characters.
const sort = Array.prototype.sort;
const isSortStable = Array.from({ length: 12 }, (_, index) => index)
  .sort(() => 0)
  .every((value, index) => value === index);
if (!isSortStable) {
  const value = function <Value>(this: Value[], compare?: (a: Value, b: Value) => number) {
    if (!compare) return sort.call(this);
    const definedItems = this.filter((item) => item !== undefined).map((item, index) => ({ item, index }));
    sort.call(
      definedItems,
      (a: (typeof definedItems)[0], b: (typeof definedItems)[0]) => compare(a.item, b.item) || a.index - b.index,
    );
    definedItems.forEach(({ item }, index) => (this[index] = item));
    return this.fill(undefined as Value, definedItems.length);
  };
  Object.defineProperty(Array.prototype, 'sort', { value, configurable: true, writable: true });
}
// Hide Expo's own polyfill of `flat` from `for … in` loops over arrays. The document reader throws an error if such a
// loop finds anything in an empty array.
Object.defineProperty(Array.prototype, 'flat', { enumerable: false });
addMissingFunctions(Promise, {
  allSettled: (promises: Promise<unknown>[]) =>
    Promise.all(
      promises.map((item) =>
        Promise.resolve(item).then(
          (value) => ({ status: 'fulfilled', value }),
          (reason) => ({ status: 'rejected', reason }),
        ),
      ),
    ),
});
addMissingFunctions(String.prototype, {
  replaceAll(this: string, search: string | RegExp, replacement: string) {
    const pattern = typeof search === 'string' ? new RegExp(search.replace(/[^\w\s]/g, '\\$&'), 'g') : search;
    return this.replace(pattern, replacement);
  },
});
addMissingFunctions(Object, {
  hasOwn: (owner: object, name: string) => Object.prototype.hasOwnProperty.call(owner, name),
});

/** Copies bytes, arrays and plain objects. Returns transferred objects and browser objects as they are. */
function structuredClone(value: unknown, options?: { transfer?: unknown[] } | null) {
  const copies = new Map<unknown, unknown>(
    (options?.transfer ?? []).map((transferredObject) => [transferredObject, transferredObject]),
  );
  function copyValue(original: unknown): unknown {
    if (copies.has(original)) return copies.get(original);
    if (original instanceof ArrayBuffer) return original.slice(0);
    if (ArrayBuffer.isView(original)) return copies.has(original.buffer) ? original : (original as Uint8Array).slice();
    const isList = Array.isArray(original);
    if (!isList && Object.prototype.toString.call(original) !== '[object Object]') return original;
    const clone: Record<string, unknown> = isList ? ([] as never) : {};
    copies.set(original, clone);
    for (const [name, field] of Object.entries(original as object)) clone[name] = copyValue(field);
    return clone;
  }
  return copyValue(value);
}
addMissingFunctions(globalThis, { structuredClone });

export {};
