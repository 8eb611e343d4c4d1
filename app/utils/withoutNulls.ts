/**
 * Removes null fields. Services send null for everything that is empty, but pages expect such a field to be missing:
 * then its default value applies, and no user reads "null". The reply's own `data`, and null in a list, stay.
 */
export function withoutNulls(value: unknown, isReply = true) {
  if (Array.isArray(value)) for (const one of value) withoutNulls(one, false);
  else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      if (fields[name] !== null) withoutNulls(fields[name], false);
      else if (!isReply || name !== 'data') delete fields[name];
    }
  }
}
