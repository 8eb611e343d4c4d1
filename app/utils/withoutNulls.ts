/**
 * Services send null for whatever is empty. Left out of the records it is what screens expect of an optional field:
 * their default values count, and nobody reads "null". A reply's own `data`, and places in a list, stay as they are.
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
