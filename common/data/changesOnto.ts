/** Empty is empty and 126 is "126", whichever way a form or the platform writes it. */
const textOf = (value: unknown) => (value instanceof Object ? JSON.stringify(value) : String(value ?? ''));
const readsSame = (a: unknown, b: unknown) => textOf(a) === textOf(b);

/**
 * Whether a form still holds what it sent. Only then is it a success that this has arrived when its answer was lost: what
 * was corrected since is not there.
 */
export const isAsSent = <Fields extends object>(sent: Fields | undefined, mine: Fields) =>
  sent !== undefined && (Object.keys(mine) as (keyof Fields)[]).every((field) => readsSame(sent[field], mine[field]));

/**
 * Puts what was changed on a form onto the record as the platform has it now: others may have changed the rest since.
 * In `groups` stand fields that mean something only together, such as prices with the unit that they are per, the
 * deciding one first: when that is no longer the same, one's own change brings along its whole group.
 */
export function changesOnto<Fields extends object>(
  now: Fields,
  { first, mine }: { first: Fields; mine: Fields },
  groups: readonly (readonly (keyof Fields)[])[] = [],
): Fields {
  const isChanged = (field: keyof Fields) => !readsSame(first[field], mine[field]);
  const whole = groups.filter((group) => !readsSame(now[group[0]], mine[group[0]]) && group.some(isChanged)).flat();
  // What a form does not have was empty when it opened: of a whole group that is taken, too.
  const taken = [...(Object.keys(mine) as (keyof Fields)[]).filter(isChanged), ...whole];
  return { ...now, ...Object.fromEntries(taken.map((field) => [field, mine[field]])) };
}

/**
 * `changesOnto` for a form that stays open when its answer is lost: what it sent may be there all the same, written in
 * the platform's way. So a field that was sent once counts as changed, and can be set back to what stood there `first`.
 */
export function changesSince<Fields extends object>(first: Fields) {
  const sent = new Set<keyof Fields>();
  return (now: Fields, mine: Fields, groups?: readonly (readonly (keyof Fields)[])[]) => {
    const known = { ...first, ...Object.fromEntries([...sent].map((field) => [field, now[field]])) };
    const after = changesOnto(now, { first: known, mine }, groups);
    for (const field of Object.keys(mine) as (keyof Fields)[])
      if (!readsSame(now[field], after[field])) sent.add(field);
    return after;
  };
}
