import type { NativeColor } from 'editor-kit/module'
import { type BlockValues, black, white } from '../../schema'
import { band, beyond, frame, type Piece, type Polygon } from './Piece'

/** What both clips look like when a part of the time between them, from 0 to 1, is over. The next one lies over the first. */
interface Passage {
  readonly from?: readonly Piece[]
  readonly to?: readonly Piece[]
}

type Transition = (part: number, options: BlockValues) => Passage

const within = [frame]
const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale })

/** From the left edge, as far as a wipe has got. */
const opened = (part: number): Polygon => band(-beyond, -beyond, part, beyond)

/** Clockwise from noon. */
function sector(part: number): Polygon {
  const steps = Math.max(1, Math.ceil(part * 48))
  const rim = Array.from({ length: steps + 1 }, (_, step) => {
    const angle = 2 * Math.PI * part * (step / steps)
    return [0.5 + beyond * Math.sin(angle), 0.5 - beyond * Math.cos(angle)]
  })
  return [0.5, 0.5, ...rim.flat()]
}

/** Between two lines that run from the lower left to the upper right; `sum` is x + y on such a line. */
const slanted = (start: number, end: number): Polygon => {
  const far = 2 * beyond
  return [start + far, -far, end + far, -far, -far, end + far, -far, start + far]
}

/** The first clip vanishes in a colour, out of which the next one comes. */
const through =
  (colorOf: (options: BlockValues) => NativeColor): Transition =>
  (part, options) => {
    const color = colorOf(options)
    return {
      from: [{ veil: { color, opacity: Math.min(1, 2 * part) } }],
      to: part < 0.5 ? [] : [{ veil: { color, opacity: 2 - 2 * part } }],
    }
  }

/** Large enough that a clip that turns faster and faster goes on covering its frame. */
const enlarged = (part: number): number => 1 + 1.05 * (1 - (1 - part) ** 3)

const strips = 8

export const transitions: Readonly<Record<string, Transition>> = {
  'cross-fade': (part) => ({ to: [{ opacity: part }] }),
  // Enlarged as far as the edges grow soft, which would let the page shine through.
  'cross-blur': (part) => ({
    from: [{ blur: 0.06 * part, ...scaled(1 + 0.25 * part), window: within }],
    to: [{ blur: 0.06 * (1 - part), ...scaled(1.25 - 0.25 * part), opacity: part, window: within }],
  }),
  'cross-spin': (part) => ({
    from: [{ turn: part ** 2 / 2, ...scaled(enlarged(part)), window: within }],
    to: [{ turn: -((1 - part) ** 2) / 2, ...scaled(enlarged(1 - part)), opacity: part, window: within }],
  }),
  'cross-zoom': (part) => ({
    from: [{ ...scaled(1 + 3 * part), blur: 0.03 * part, window: within }],
    to: [{ ...scaled(1 + 1.5 * (1 - part)), blur: 0.03 * (1 - part), opacity: part, window: within }],
  }),
  'cross-warp': (part) => ({
    from: [{ warp: part, ...scaled(1 + part), window: within }],
    to: [{ warp: 1 - part, ...scaled(2 - part), opacity: part, window: within }],
  }),
  push: (part) => ({ from: [{ x: -part, window: within }], to: [{ x: 1 - part, window: within }] }),
  slide: (part) => ({ to: [{ x: 1 - part, window: within }] }),
  // Like a card that is laid on another one.
  stack: (part) => ({
    from: [{ y: -0.2 * part, veil: { color: black, opacity: 0.5 * part }, window: within }],
    to: [{ y: 1 - part, window: within }],
  }),
  splice: (part) => ({
    from: [
      { part: [band(0, 0, 1, 0.5)], x: -part, window: within },
      { part: [band(0, 0.5, 1, 1)], x: part, window: within },
    ],
    to: [{ window: [band(1 - part, 0, 1, 0.5), band(0, 0.5, part, 1)] }],
  }),
  'diagonal-splice': (part) => ({
    from: [
      { part: [slanted(-beyond, 1)], x: -part / 2, y: -part / 2, window: within },
      { part: [slanted(1, beyond)], x: part / 2, y: part / 2, window: within },
    ],
    to: [{ window: [slanted(1 - part, 1 + part)] }],
  }),
  fade: through((options) => options['transition/fade/color']),
  'fade-to-white': through(() => white),
  'fade-to-black': through(() => black),
  'color-wipe': (part, options) => {
    const [front, back] = [Math.min(1, 2 * part), Math.max(0, 2 * part - 1)]
    const ink = { area: band(back, 0, front, 1), color: options['transition/color-wipe/color'] }
    return { to: [{ part: [opened(back)], ink }] }
  },
  'line-wipe': (part) => {
    const half = 0.012
    // The line comes from beyond one side and leaves beyond the other.
    const middle = part * (1 + 2 * half) - half
    const ink = { area: band(Math.max(0, middle - half), 0, Math.min(1, middle + half), 1), color: white }
    return { to: [{ part: [opened(middle)], ink }] }
  },
  wipe: (part) => ({ to: [{ window: [opened(part)] }] }),
  'clock-wipe': (part) => ({ to: [{ window: [sector(part)] }] }),
  chop: (part) => {
    const strip = (index: number) => [index / strips, (index + 1) / strips] as const
    const indices = Array.from({ length: strips }, (_, index) => index)
    return {
      from: indices.map((index) => {
        const [left, right] = strip(index)
        return { part: [band(left, 0, right, 1)], y: index % 2 === 0 ? -part : part, window: within }
      }),
      to: [
        {
          window: indices.map((index) => {
            const [left, right] = strip(index)
            return index % 2 === 0 ? band(left, 1 - part, right, 1) : band(left, 0, right, part)
          }),
        },
      ],
    }
  },
  'gradient-fade': (part) => ({ to: [{ softEdge: part }] }),
  'two-stripes': (part) => ({
    to: [{ window: [band(-beyond, -beyond, part, 0.5), band(1 - part, 0.5, beyond, beyond)] }],
  }),
}
