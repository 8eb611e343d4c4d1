import { useUnits } from './units';

/**
 * Returns a function that turns the code of a unit of measure into its name. A code that is not in the platform's list
 * is returned unchanged.
 */
export function useUnitLabelGetter() {
  const { units, unitNameOf } = useUnits();
  return (code?: string | number | null) => unitNameOf(code) || (units.length && code ? String(code) : '');
}
