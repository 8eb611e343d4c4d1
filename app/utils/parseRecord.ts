/** The record in a JSON text; nothing when the text holds none. */
export function parseRecord<Fields extends object>(text?: string | null): Partial<Fields> | undefined {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return typeof value === 'object' && value ? value : undefined;
  } catch {
    return undefined;
  }
}
