/** The colour of a text that stands on `hex` (`#rrggbb`). */
export function chipInk(hex: string): string {
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16) / 255)
  const lightness = 0.2126 * red + 0.7152 * green + 0.0722 * blue
  return lightness > 0.5 ? 'rgb(0 0 0 / 90%)' : 'rgb(255 255 255 / 90%)'
}
