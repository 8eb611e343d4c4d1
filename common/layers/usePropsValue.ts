import { useState } from 'react';

type Options<Value> = { value?: Value; defaultValue: Value; onChange?: (value: Value) => unknown };

/**
 * State that the parent can control: returns `value` if it is set, otherwise the component's own state. `onChange` is
 * called for each new value.
 */
export function usePropsValue<Value>({ value, defaultValue, onChange }: Options<Value>) {
  const [ownValue, setOwnValue] = useState(value ?? defaultValue);
  const currentValue = value ?? ownValue;
  function setValue(newValue: Value) {
    setOwnValue(newValue);
    if (newValue !== currentValue) onChange?.(newValue);
  }
  return [currentValue, setValue] as const;
}
