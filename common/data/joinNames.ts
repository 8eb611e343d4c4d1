type NamedItem = { name?: string };

/** Joins the names of all records in one or more lists. Returns an empty string if there are none. */
export const joinNames = (...lists: (readonly NamedItem[] | null | undefined)[]) =>
  lists.flatMap((list) => list?.map(({ name }) => name) ?? []).join('、');
