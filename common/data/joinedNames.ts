type Named = { name?: string };

/** The names of all records of one list, or of several, in one text; empty without any. */
export const joinedNames = (...lists: (readonly Named[] | null | undefined)[]) =>
  lists.flatMap((list) => list?.map(({ name }) => name) ?? []).join('、');
