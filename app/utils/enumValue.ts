/**
 * A value from one of the platform's lists of types, states and so on. Most codes are numbers; `convertTypesByName` also
 * turns short codes such as "3" into numbers.
 */
export type EnumValue<Code = number> = { code?: Code; name?: string };

/** Some replies contain only the code, others the code with its name. */
export type CodeField<Code = number> = Code | EnumValue<Code> | null;

export const codeOf = <Code extends number | string>(field?: CodeField<Code>) =>
  typeof field === 'object' ? field?.code : field;
