import { useState } from 'react';

type Options<Value> = { value?: Value; defaultValue: Value; onChange?: (value: Value) => unknown };

/** A state that its owner may hold: a given value counts, else the widget's own; each new one is told. */
export function usePropsValue<Value>({ value, defaultValue, onChange }: Options<Value>) {
  const [own, setOwn] = useState(value ?? defaultValue);
  const state = value ?? own;
  function set(next: Value) {
    setOwn(next);
    if (next !== state) onChange?.(next);
  }
  return [state, set] as const;
}
