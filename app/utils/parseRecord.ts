/** Parses a JSON string. Returns undefined unless the string contains an object. */
export function parseRecord<Fields extends object>(text?: string | null): Partial<Fields> | undefined {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}
