/**
 * A T-shirt from both sides, in the colours in which it can be had. What is printed on it lies in a square of 360 from 227, 194 on.
 */

interface Cloth {
  readonly color: string
  /** How strongly folds darken it, and how strongly light lies on it. */
  readonly shade: number
  readonly light: number
}

export const cloths: Readonly<Record<string, Cloth>> = {
  black: { color: '#26282b', shade: 0.5, light: 0.13 },
  gray: { color: '#a4a7a9', shade: 0.2, light: 0.2 },
  white: { color: '#f7f7f4', shade: 0.13, light: 0.6 },
  red: { color: '#c63a34', shade: 0.27, light: 0.14 },
  orange: { color: '#e87c32', shade: 0.22, light: 0.18 },
  yellow: { color: '#f3c847', shade: 0.18, light: 0.3 },
  green: { color: '#3f7d52', shade: 0.3, light: 0.13 },
  cyan: { color: '#55b4c2', shade: 0.22, light: 0.2 },
  blue: { color: '#2f5aa6', shade: 0.3, light: 0.14 },
  purple: { color: '#6d4b94', shade: 0.3, light: 0.14 },
}

export const shirtSides = ['front', 'back'] as const
type ShirtSide = (typeof shirtSides)[number]

/** One side of the outline, from the middle of the neck to the middle of the hem; x counts from the middle. */
const outline: readonly (readonly number[])[] = [
  [34, 76, 62, 72, 84, 56],
  [128, 76, 186, 90, 226, 110],
  [292, 146, 346, 238, 390, 322],
  [354, 352, 312, 376, 268, 392],
  [258, 362, 248, 334, 238, 306],
  [236, 430, 240, 720, 250, 900],
  [170, 918, 80, 924, 0, 924],
]

const middle = 407.5
const top = 76

/** Down on the right and, mirrored, back up on the left. */
function silhouette(): string {
  const ends = [[0, top], ...outline.map((curve) => curve.slice(4))]
  const right = outline.map(
    (curve) => `C${curve.map((value, index) => (index % 2 ? value : middle + value)).join(' ')}`,
  )
  const left = outline.map(([x1, y1, x2, y2], index) => {
    const [x, y] = ends[index]!
    return `C${middle - x2!} ${y2} ${middle - x1!} ${y1} ${middle - x!} ${y}`
  })
  return `M${middle} ${top}${right.join('')}${left.toReversed().join('')}Z`
}

/** Both mirror images of a line whose x counts from the middle. */
const twice = (path: string, look: string): string =>
  ['', ' scale(-1 1)'].map((flip) => `<path ${look} transform="translate(${middle})${flip}" d="${path}"/>`).join('')

const stroke = (color: string, width: number, opacity: number): string =>
  `fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${opacity.toFixed(3)}" stroke-linecap="round"`

/** One blur for all of them: each costs as much as the rest of the drawing. */
const soft = (...lines: readonly string[]): string => `<g filter="url(#soft)">${lines.join('')}</g>`

const seam = (opacity: number, dashes = '') =>
  `fill="none" stroke="#000" stroke-width="1.6" stroke-opacity="${opacity.toFixed(3)}"${dashes}`

const stitches = ' stroke-dasharray="6 4"'

const neck: Readonly<Record<ShirtSide, string>> = {
  front: 'M-84 56C-70 116 -40 142 0 142S70 116 84 56',
  back: 'M-84 56C-62 74 -34 80 0 80S62 74 84 56',
}

export function shirt(side: ShirtSide, { color, shade, light }: Cloth): string {
  const collar = `transform="translate(${middle})" d="${neck[side]}"`
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 815 948" width="815" height="948">',
    `<defs><clipPath id="cloth"><path d="${silhouette()}"/></clipPath><filter id="soft" filterUnits="userSpaceOnUse" color-interpolation-filters="sRGB" x="-80" y="-80" width="975" height="1108"><feGaussianBlur stdDeviation="18"/></filter></defs>`,
    '<g clip-path="url(#cloth)">',
    `<path fill="${color}" d="M0 0H815V948H0Z"/>`,
    soft(
      twice('M252 350C244 520 248 740 262 940', stroke('#000', 64, shade)),
      // Sleeves fall away from the light.
      twice('M246 300C330 270 372 318 396 330L268 396Z', `fill="#000" fill-opacity="${shade * 0.5}"`),
      twice('M214 104C236 160 244 240 238 306', stroke('#000', 12, shade * 0.5)),
      // Folds run from the armpits, and the hem hangs in waves.
      twice('M236 312C200 372 150 410 96 428', stroke('#000', 22, shade * 0.6)),
      twice('M240 350C214 450 176 540 120 610', stroke('#000', 24, shade * 0.5)),
      twice('M214 390C190 450 160 500 118 540', stroke('#fff', 20, light * 0.8)),
      twice('M196 940C186 860 190 760 170 680', stroke('#000', 26, shade * 0.55)),
      twice('M144 940C140 860 142 780 130 700', stroke('#fff', 24, light * 0.7)),
      twice('M92 940C96 870 84 800 92 720', stroke('#000', 22, shade * 0.35)),
      twice('M110 84C160 98 196 112 222 128', stroke('#fff', 20, light)),
      twice('M250 130C300 176 334 236 356 292', stroke('#fff', 22, light * 0.7)),
    ),
    twice('M214 104C232 160 240 240 238 306', seam(shade * 0.9)),
    twice('M383 308C347 339 305 363 262 379', seam(shade * 0.7, stitches)),
    `<path ${seam(shade * 0.7, stitches)} d="M150 884C300 908 515 908 665 884"/>`,
    side === 'front'
      ? `<path fill="${color}" ${collar}/><path fill="#000" fill-opacity="${0.16 + shade * 0.5}" ${collar}/>`
      : `<path ${seam(shade * 0.6)} d="M201 140C320 160 495 160 614 140"/>`,
    // A rib of its own, with a line on either side.
    `<path fill="none" stroke="#000" stroke-width="33" stroke-opacity="${0.1 + shade}" ${collar}/>`,
    `<path fill="none" stroke="${color}" stroke-width="30" ${collar}/>`,
    `<path fill="none" stroke="#fff" stroke-width="12" stroke-opacity="${(light * 0.5).toFixed(3)}" ${collar}/>`,
    '</g>',
    `<path fill="none" stroke="#000" stroke-width="1.5" stroke-opacity="${shade}" d="${silhouette()}"/>`,
    '</svg>\n',
  ].join('')
}
