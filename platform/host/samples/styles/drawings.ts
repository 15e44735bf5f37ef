/*
 * Draws logos, patterns, icons and colour cards as SVG text. Some functions return a bare fragment
 * on a grid of 100, such as `waves`, `wheat` and `apple`, which `symbolAlone` or `logoWithName`
 * must wrap. The others return a whole image through `svg`. Nothing is escaped, so colours and
 * content have to be valid markup already.
 */
import { capHeight, type Face, textOutline, textWidth } from '../../design/typefaces'

/** Logos and graphics of the sample styles, drawn for them. */

export const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`

/** Colours one below the other, whole in whatever part of the card is shown. */
export const colorCard = (colors: readonly string[]) =>
  svg(
    100,
    200,
    colors
      .map((color, index) => {
        // Four colours get 50 units each, at 0, 50, 100 and 150. An empty list never comes here
        // and gives an empty card.
        const height = 200 / colors.length
        return `<rect y="${index * height}" width="100" height="${height}" fill="${color}"/>`
      })
      .join(''),
  )

/** A symbol on a grid of 100, and the name beside it. */
export function logoWithName(symbol: string, name: string, face: Face, color: string): string {
  const size = 74
  // Puts the middle of the capitals at 50, level with the middle of the symbol. Letters are turned
  // into outlines, so the logo needs no font where it is shown.
  const baseline = 50 + capHeight(face, size) / 2
  // The name starts at 126, 26 units to the right of the symbol's grid. Counting from 128 leaves
  // at least 2 units free after it.
  const width = Math.ceil(128 + textWidth(name, face, size))
  return svg(width, 100, `${symbol}<path fill="${color}" d="${textOutline(name, face, size, 126, baseline)}"/>`)
}

export const symbolAlone = (symbol: string) => svg(100, 100, symbol)

/** Three waves in a round window. */
export const waves = (ground: string, line: string) =>
  `<circle cx="50" cy="50" r="48" fill="${ground}"/><g fill="none" stroke="${line}" stroke-width="7" stroke-linecap="round">${[
    36, 52, 68,
  ]
    .map((y, index) => `<path d="M${20 + index * 3} ${y}q7.5-9 15 0t15 0 15 0 15 0"/>`)
    .join('')}</g>`

/** An ear of wheat. */
export const wheat = (color: string) =>
  `<g fill="${color}"><path d="M48 40h4v56h-4z"/>${[0, 1, 2]
    .map((row) => {
      const y = 30 + row * 20
      return `<path d="M50 ${y + 16}C30 ${y + 12} 28 ${y - 4} 29 ${y - 8}C42 ${y - 6} 50 ${y + 2} 50 ${y + 16}Z"/><path d="M50 ${y + 16}C70 ${y + 12} 72 ${y - 4} 71 ${y - 8}C58 ${y - 6} 50 ${y + 2} 50 ${y + 16}Z"/>`
    })
    .join('')}<path d="M50 4C60 14 60 24 50 34C40 24 40 14 50 4Z"/></g>`

/** An apple cut in two, in two colours. */
export const apple = (flesh: string, seed: string) =>
  `<path fill="${flesh}" d="M50 28C38 16 10 20 10 50C10 80 34 98 50 92C66 98 90 80 90 50C90 20 62 16 50 28Z"/><path fill="${seed}" d="M50 42C60 52 60 64 50 76C40 64 40 52 50 42ZM48 26C48 14 54 6 64 3C64 15 58 23 48 26Z"/>`

/**
 * Each line is four arcs of 20 units, so it leaves at 80 with the height and slope it had at 0.
 * Tiles therefore join without a seam, which a change of width or arcs would break.
 */
export const wavePattern = (color: string) =>
  svg(
    80,
    40,
    `<path fill="none" stroke="${color}" stroke-width="3" d="M0 10q10-10 20 0t20 0 20 0 20 0M0 30q10-10 20 0t20 0 20 0 20 0"/>`,
  )

/**
 * The half circle at the bottom has its centre at 54 and a radius of 26, so it just touches the
 * lower edge at 80.
 */
export const dropShape = (color: string) =>
  svg(60, 80, `<path fill="${color}" d="M30 2C46 28 56 40 56 54a26 26 0 0 1-52 0C4 40 14 28 30 2Z"/>`)

/**
 * Path data on a grid of 24, meant to be stroked by `icon` and not filled.
 */
export const icons: Readonly<Record<string, string>> = {
  towel: 'M5 4h14v16H5zM5 8h14M8 4v16',
  lantern: 'M9 3h6M8 6h8l1 12H7zM9 21h6M12 9v5',
  ladder: 'M8 3v18M16 3v18M8 8h8M8 13h8M8 18h8',
}

/**
 * `currentColor` takes the colour of the surrounding text where the SVG is placed inline.
 */
export const icon = (path: string) =>
  svg(
    24,
    24,
    `<path fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round" d="${path}"/>`,
  )

export const grain = (color: string) =>
  svg(
    60,
    60,
    Array.from({ length: 40 }, (_, index) => {
      // Scattered by arithmetic instead of chance, so the drawing is the same every time. Dot 7
      // lies at x = 259 % 60 = 19 and y = (161 + 14) % 60 = 55, with a radius of 0.9. As 37 and 60
      // share no factor, no two of the 40 dots have the same x.
      const [x, y] = [(index * 37) % 60, (index * 23 + (index % 5) * 7) % 60]
      return `<circle cx="${x}" cy="${y}" r="${0.5 + (index % 3) * 0.4}" fill="${color}" opacity=".5"/>`
    }).join(''),
  )
