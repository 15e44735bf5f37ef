/*
 * Assembles a face as an SVG group by picking one drawing from each of three tables and laying
 * them over a shared head. The tables are filled when the module is loaded, so the small drawing
 * helpers and the ink colour have to be declared above them. `face` then only looks up strings and
 * joins them. Their order is the order of painting, which is why glasses cover the eyes.
 */
import { around, polygon } from './paths'

/** Round faces on a canvas of 100, put together from eyes, mouths and what else they wear. */
const ink = '#4a2a12'
const line = (path: string, width = 5, color = ink) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * Draws the same thing twice, 17 to the left and 17 to the right of the middle at 50.
 */
const both = (draw: (x: number) => string) => draw(33) + draw(67)

/**
 * Ten points, alternately at the full radius and at 0.48 of it: a radius of 14 gives 14 and 6.72.
 * Rounding turns the share of a full turn back into a whole index before the test for odd.
 */
const star = (x: number, y: number, radius: number, color: string) =>
  `<path fill="${color}" stroke="${color}" stroke-width="2" stroke-linejoin="round" d="${polygon(
    around(10, (turn) => (Math.round(turn * 10) % 2 ? radius * 0.48 : radius), [x, y]),
  )}"/>`
/**
 * The path fills a box of 100, so moving by half the size puts its middle on the point. For x 33,
 * y 40 and size 25 it is shifted to 20.5, 27.5 and scaled by 0.25.
 */
const heart = (x: number, y: number, size: number, color: string) =>
  `<path fill="${color}" transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 100})" d="M50 96C18 70 0 52 0 29C0 12 12 2 26 2C37 2 46 8 50 18C54 8 63 2 74 2C88 2 100 12 100 29C100 52 82 70 50 96Z"/>`

const eyes = {
  dots: both((x) => `<ellipse cx="${x}" cy="42" rx="5" ry="7" fill="${ink}"/>`),
  happy: both((x) => line(`M${x - 9} 45Q${x} 33 ${x + 9} 45`)),
  closed: both((x) => line(`M${x - 9} 41Q${x} 50 ${x + 9} 41`)),
  wide: both((x) => `<circle cx="${x}" cy="40" r="9" fill="#fff"/><circle cx="${x}" cy="41" r="4.5" fill="${ink}"/>`),
  wink: `<ellipse cx="33" cy="42" rx="5" ry="7" fill="${ink}"/>${line('M58 43Q67 36 76 43')}`,
  hearts: both((x) => heart(x, 40, 25, '#ef2f4b')),
  stars: both((x) => star(x, 40, 14, '#fff7e0')),
  squint: line('M25 35l14 7-14 7M75 35l-14 7 14 7'),
  sad: both((x) => `<ellipse cx="${x}" cy="45" rx="5" ry="7" fill="${ink}"/>`) + line('M24 33l12-5M76 33l-12-5', 4),
}

const mouths = {
  smile: line('M30 62Q50 82 70 62'),
  grin: `<path d="M26 58H74Q72 84 50 84T26 58Z" fill="#7a2318"/><path d="M29 58H71L69 66H31Z" fill="#fff"/><path d="M36 78Q50 66 64 78Q58 84 50 84T36 78Z" fill="#ff7d74"/>`,
  oh: `<ellipse cx="50" cy="70" rx="9" ry="12" fill="#7a2318"/>`,
  flat: line('M36 68H64'),
  frown: line('M34 74Q50 58 66 74'),
  smirk: line('M36 69Q54 74 68 60'),
  tongue: `<path d="M28 58H72Q70 78 50 78T28 58Z" fill="#7a2318"/><path d="M42 68H60V80A9 9 0 0 1 42 80Z" fill="#ff7d74"/>`,
  sleepy: `<ellipse cx="50" cy="70" rx="6" ry="5" fill="#7a2318"/>`,
}

const extras = {
  none: '',
  tears: '<path d="M17 48C8 60 8 68 15 70S25 62 17 48ZM83 48C92 60 92 68 85 70S75 62 83 48Z" fill="#54b8ff"/>',
  tear: '<path d="M70 54C63 66 63 72 70 73S77 66 70 54Z" fill="#54b8ff"/>',
  glasses: `<path d="M12 32H88V40Q86 56 70 56T52 40H48Q46 56 30 56T12 40Z" fill="#20222b"/><path d="M20 37L32 37L24 49ZM60 37L72 37L64 49Z" fill="#fff" opacity=".35"/>`,
  party: `<path d="M52 -12L66 16Q50 7 34 14Z" fill="#7c5cff"/><path d="M46 -1L60 6M40 8L56 1" stroke="#ffd34d" stroke-width="3.6"/><circle cx="52" cy="-10" r="5" fill="#ff5c3d"/>`,
  sleep: `<path d="M78 8h16L78 26h16M66 -8h10L66 4h10" fill="none" stroke="#4a7dff" stroke-width="5" stroke-linejoin="round" stroke-linecap="round"/>`,
  blush:
    '<circle cx="20" cy="58" r="8" fill="#ff8f6b" opacity=".55"/><circle cx="80" cy="58" r="8" fill="#ff8f6b" opacity=".55"/>',
}

/**
 * The names come from the tables themselves, so a new entry there can be used at once and a
 * misspelt one does not compile.
 */
type Face = readonly [eyes: keyof typeof eyes, mouth: keyof typeof mouths, extra?: keyof typeof extras]

/**
 * The gradient's id is fixed, so other drawings in the same SVG document must not use `f` for
 * something else.
 */
const head =
  '<defs><radialGradient id="f" cx=".4" cy=".3" r=".8"><stop stop-color="#ffe680"/><stop offset=".7" stop-color="#ffcb3d"/><stop offset="1" stop-color="#f5a623"/></radialGradient></defs><circle cx="50" cy="50" r="46" fill="url(#f)"/>'

/**
 * Shrinking and moving down makes room above the head: the top of the party hat, at -15, lands at
 * about 2.
 */
export const face = ([look, mouth, extra = 'none']: Face): string =>
  `<g transform="translate(10 16) scale(.92)">${head}${eyes[look]}${mouths[mouth]}${extras[extra]}</g>`
