/** One service gives an id as a number, another as its text. */
export const isSameId = (one?: string, other?: string) => String(one) === String(other);
