/** Some lists send a code bare, others in a record with its name. */
export type Code = number | { code?: number; name?: string } | null;

export const codeOf = (value?: Code) => (typeof value === 'object' ? value?.code : value);
