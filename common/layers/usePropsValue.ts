import { useState } from 'react';

type Options<Value> = { value?: Value; defaultValue: Value; onChange?: (value: Value) => unknown };

/**
 * State that the parent can control: returns `value` if it is set, otherwise the component's own state. `onChange` is
 * called for each new value.
 */
export function usePropsValue<Value>({ value, defaultValue, onChange }: Options<Value>) {
  const [own, setOwn] = useState(value ?? defaultValue);
  const state = value ?? own;
  function set(next: Value) {
    setOwn(next);
    if (next !== state) onChange?.(next);
  }
  return [state, set] as const;
}
