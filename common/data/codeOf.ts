/** Some lists return only the code, others an object with the code and its name. */
export type Code = number | { code?: number; name?: string } | null;

export const codeOf = (value?: Code) => (typeof value === 'object' ? value?.code : value);
