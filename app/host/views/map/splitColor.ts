/** Splits a colour that starts with its alpha ("#AARRGGBB") into colour and opacity. Other colours are opaque. */
export function splitColor(color: string) {
  const [, alpha, rgb] = /^#([\da-f]{2})([\da-f]{6})$/i.exec(color) ?? [];
  return alpha ? { color: `#${rgb}`, opacity: parseInt(alpha, 16) / 255 } : { color, opacity: 1 };
}
