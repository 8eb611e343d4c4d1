import { useUnits } from './units';

/** Returns a function that names a unit of measure. A code that the platform's list lacks is shown as it is. */
export function useUnitLabel() {
  const { units, unitName } = useUnits();
  return (code?: string | number | null) => unitName(code) || (units.length && code ? String(code) : '');
}
