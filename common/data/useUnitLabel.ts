import { useUnits } from './units';

/** Names a unit of measure; a code that the platform's list lacks stands for itself. */
export function useUnitLabel() {
  const { units, unitName } = useUnits();
  return (code?: string | number | null) => unitName(code) || (units.length && code ? String(code) : '');
}
