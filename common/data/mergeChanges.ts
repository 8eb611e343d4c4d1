/**
 * Makes values comparable: null and "" are both empty, and 126 equals "126", because forms and the platform represent
 * the same value differently.
 */
const toComparableString = (value: unknown) => (value instanceof Object ? JSON.stringify(value) : String(value ?? ''));
const isSameValue = (a: unknown, b: unknown) => toComparableString(a) === toComparableString(b);

/**
 * Whether a form still contains what it last sent. Check this if no reply arrived, but the platform has the record:
 * later edits in the form were not sent.
 */
export const matchesSentFields = <Fields extends object>(sentFields: Fields | undefined, formValues: Fields) =>
  sentFields !== undefined &&
  (Object.keys(formValues) as (keyof Fields)[]).every((field) => isSameValue(sentFields[field], formValues[field]));

/**
 * Applies the changes made in a form to the platform's current record, in which others may have changed other fields.
 *
 * Each of the `dependentFieldGroups` starts with a field that gives the others their meaning, such as the unit of
 * several prices. For example, if somebody else has changed the unit and the user has changed a price, the unit and all
 * prices are taken from the form.
 */
export function mergeChanges<Fields extends object>(
  currentRecord: Fields,
  { initialValues, formValues }: { initialValues: Fields; formValues: Fields },
  dependentFieldGroups: readonly (readonly (keyof Fields)[])[] = [],
): Fields {
  const isChanged = (field: keyof Fields) => !isSameValue(initialValues[field], formValues[field]);
  const fieldsOfChangedGroups = dependentFieldGroups
    .filter((group) => !isSameValue(currentRecord[group[0]], formValues[group[0]]) && group.some(isChanged))
    .flat();
  // If a field of a group is missing from the form, it was empty when the form opened. Clear it, because somebody else
  // may have set it for a different unit.
  const fieldsFromForm = [...(Object.keys(formValues) as (keyof Fields)[]).filter(isChanged), ...fieldsOfChangedGroups];
  return { ...currentRecord, ...Object.fromEntries(fieldsFromForm.map((field) => [field, formValues[field]])) };
}

/**
 * Returns a variant of `mergeChanges` for a form that stays open if no reply arrives. For example, the user changes a
 * price from 126 to 130, gets no reply, and types 126 again. The platform may have saved 130, so 126 has to count as a
 * change, even though the form originally contained it (`initialValues`).
 */
export function createChangeMerger<Fields extends object>(initialValues: Fields) {
  const sentFields = new Set<keyof Fields>();
  return (currentRecord: Fields, formValues: Fields, dependentFieldGroups?: readonly (readonly (keyof Fields)[])[]) => {
    // For a sent field, use the platform's current value, even if it differs from what was sent: the platform may have
    // saved it in a different format.
    const baseValues = {
      ...initialValues,
      ...Object.fromEntries([...sentFields].map((field) => [field, currentRecord[field]])),
    };
    const mergedRecord = mergeChanges(currentRecord, { initialValues: baseValues, formValues }, dependentFieldGroups);
    for (const field of Object.keys(formValues) as (keyof Fields)[])
      if (!isSameValue(currentRecord[field], mergedRecord[field])) sentFields.add(field);
    return mergedRecord;
  };
}
