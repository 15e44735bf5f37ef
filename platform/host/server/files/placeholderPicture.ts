import { escaped } from '../pages/withRun'

const address = /^\/placeholder-pictures\/(\d{1,5})x(\d{1,5})\/([\da-f]{3,6})\/([\da-f]{3,6})$/i

/** A plain picture of the size and colours in its address, with a line on it: what made-up generations show. */
export function placeholderPicture(path: string, text: string): string | undefined {
  const [, width, height, ground, ink] = address.exec(path) ?? []
  if (!width) return undefined
  const size = Math.min(Number(width) / Math.max(8, text.length * 0.6), Number(height) / 4)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><path fill="#${ground}" d="M0 0h${width}v${height}H0z"/><text x="50%" y="50%" fill="#${ink}" font-family="sans-serif" font-size="${size.toFixed(1)}" text-anchor="middle" dominant-baseline="middle">${escaped(text)}</text></svg>`
}
