/** The browser draws vector pictures itself; its elements take the same props. */
export const Svg = 'svg';
export const Defs = 'defs';
export const G = 'g';
export const LinearGradient = 'linearGradient';
export const Path = 'path';
export const Stop = 'stop';
export const Text = 'text';
