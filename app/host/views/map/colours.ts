/** Splits a colour that starts with its alpha ("#AARRGGBB") into colour and opacity. Other colours are opaque. */
export function splitColour(colour: string) {
  const [, alpha, rgb] = /^#([\da-f]{2})([\da-f]{6})$/i.exec(colour) ?? [];
  return alpha ? { color: `#${rgb}`, opacity: parseInt(alpha, 16) / 255 } : { color: colour, opacity: 1 };
}
