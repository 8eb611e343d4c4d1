/**
 * Removes null fields from a reply. Services send null for everything that is empty, but pages expect such a field to
 * be missing, so that its default value applies and the page doesn't show "null". Nulls in lists are kept, and so is
 * the reply's own `data` if it is null.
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
