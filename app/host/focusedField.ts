/** Android and browsers keep the focused field visible themselves. */
export function scrollToFocusedField() {}
