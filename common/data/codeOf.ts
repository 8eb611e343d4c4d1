/** Some lists return only the code, others an object with the code and its name. */
export type CodeField = number | { code?: number; name?: string } | null;

export const codeOf = (value?: CodeField) => (typeof value === 'object' ? value?.code : value);
