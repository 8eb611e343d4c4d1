/** Returns the object in a JSON text, or undefined if there is none. */
export function parseRecord<Fields extends object>(text?: string | null): Partial<Fields> | undefined {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}
