/** Hands from the palm side, on a canvas of 100: each finger is stretched or folded. */
interface Hand {
  /** Forefinger to little finger. */
  readonly fingers: readonly [boolean, boolean, boolean, boolean]
  readonly thumb: 'out' | 'folded' | 'up'
  readonly turn?: number
  readonly spread?: boolean
  readonly motion?: boolean
}

const skin = '#ffcf5c'
const edge = '#b86f1b'
const outline = `fill="${skin}" stroke="${edge}" stroke-width="3.2" stroke-linejoin="round" stroke-linecap="round"`

/** As long as it is when stretched, and its slant in a spread hand, in degrees. */
const fingerShapes = [
  { length: 34, slant: -7 },
  { length: 39, slant: -1.5 },
  { length: 35, slant: 4 },
  { length: 27, slant: 11 },
]

function stretched(index: number, { length, slant }: (typeof fingerShapes)[number], spread: boolean): string {
  const x = 33 + index * 11.5
  const turn = spread ? slant * 1.7 : 0
  return `<rect x="${x - 5.6}" y="${54 - length}" width="11.2" height="${length + 8}" rx="5.6" transform="rotate(${turn} ${x} 58)" ${outline}/>`
}

const folded = (index: number) =>
  `<rect x="${33 + index * 11.5 - 5.7}" y="${47 + Math.abs(index - 1)}" width="11.4" height="19" rx="5.7" ${outline}/>`

const thumbs = {
  out: `<path d="M30 78L12 60A6.4 6.4 0 0 1 21 51L36 62Z" ${outline}/>`,
  folded: `<path d="M28 70Q30 62 40 64L56 68A5.8 5.8 0 0 1 54 79L36 80Z" ${outline}/>`,
  up: `<path d="M28 70V34A6.6 6.6 0 0 1 41 34V58Z" ${outline}/>`,
}

export function hand({ fingers, thumb, turn = 0, spread = false, motion = false }: Hand): string {
  const palm = `<path d="M27 58H73V78Q73 96 54 96H46Q27 96 27 78Z" ${outline}/>`
  const behind = fingerShapes.map((shape, index) => (fingers[index] ? stretched(index, shape, spread) : '')).join('')
  const before = fingers.map((isStretched, index) => (isStretched ? '' : folded(index))).join('')
  // The seam between the palm and stretched fingers is no edge.
  const seams = fingers
    .map((isStretched, index) =>
      isStretched ? `<rect x="${33 + index * 11.5 - 3.8}" y="55" width="7.6" height="8" fill="${skin}"/>` : '',
    )
    .join('')
  const waves = motion
    ? '<path d="M10 34Q3 42 6 52M90 34Q97 42 94 52" fill="none" stroke="#8b93a1" stroke-width="3.4" stroke-linecap="round"/>'
    : ''
  const isBehind = thumb !== 'folded'
  return `<g transform="translate(10 6) rotate(${turn} 50 56)">${isBehind ? thumbs[thumb] : ''}${behind}${palm}${seams}${before}${isBehind ? '' : thumbs.folded}${waves}</g>`
}
