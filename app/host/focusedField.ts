/** Android and browsers keep the field in sight by themselves. */
export function showFocusedField() {}
