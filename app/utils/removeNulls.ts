/**
 * Removes null fields from a reply, except the reply's own `data`. Services send null for empty fields, but pages
 * expect these fields to be missing, so that default values apply.
 */
export function removeNulls(value: unknown, isReply = true) {
  if (Array.isArray(value)) for (const item of value) removeNulls(item, false);
  else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      if (fields[name] !== null) removeNulls(fields[name], false);
      else if (!isReply || name !== 'data') delete fields[name];
    }
  }
}
