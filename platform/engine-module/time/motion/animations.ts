import type { Vec2 } from 'editor-kit/module'
import type { BlockValues } from '../../schema'
import { band, beyond, frame, type Piece } from './Piece'

/** `away` goes from 1, where the block isn't there yet, to 0, at rest; on its way out the other way round. */
interface Way {
  readonly away: number
  readonly isOut: boolean
  readonly options: BlockValues
}

type Animation = (way: Way) => Piece

const directions = {
  Up: { x: 0, y: -1 },
  Right: { x: 1, y: 0 },
  Down: { x: 0, y: 1 },
  Left: { x: -1, y: 0 },
}

/** Movements go on in the same direction: what comes in to the right leaves to the right. */
const along = (direction: keyof typeof directions, { away, isOut }: Way): Vec2 => {
  const { x, y } = directions[direction]
  const distance = isOut ? away : -away
  return { x: x * distance, y: y * distance }
}

/** The corner or the middle line from which a block grows, and the sides that do. */
const growths = {
  Horizontal: { pivot: { x: 0.5, y: 0.5 }, x: true, y: false },
  Vertical: { pivot: { x: 0.5, y: 0.5 }, x: false, y: true },
  Center: { pivot: { x: 0.5, y: 0.5 }, x: true, y: true },
  TopLeft: { pivot: { x: 0, y: 0 }, x: true, y: true },
  TopRight: { pivot: { x: 1, y: 0 }, x: true, y: true },
  BottomLeft: { pivot: { x: 0, y: 1 }, x: true, y: true },
  BottomRight: { pivot: { x: 1, y: 1 }, x: true, y: true },
}

const scaled = (scale: number) => ({ scaleX: scale, scaleY: scale })

/** How blocks come in, and, played backwards, how they leave. */
export const animations: Readonly<Record<string, Animation>> = {
  slide: (way) => ({ leave: along(way.options['animation/slide/direction'], way) }),
  pan: (way) => ({ ...along('Right', { ...way, away: way.away * 0.35 }), opacity: 1 - way.away }),
  fade: ({ away }) => ({ opacity: 1 - away }),
  blur: ({ away }) => ({ blur: away * 0.08, opacity: 1 - away }),
  grow: ({ away, options }) => {
    const { pivot, x, y } = growths[options['animation/grow/direction']]
    return { pivot, scaleX: x ? 1 - away : 1, scaleY: y ? 1 - away : 1 }
  },
  zoom: ({ away }) => ({ ...scaled(1 + away), opacity: 1 - away }),
  // Grows past its size before it settles.
  pop: ({ away }) => ({ ...scaled(1 - away + 1.9 * away * (1 - away)), opacity: Math.min(1, 4 * (1 - away)) }),
  wipe: (way) => ({ window: [wiped(way)] }),
  baseline: ({ away, isOut }) => ({ y: isOut ? -away : away, window: [frame] }),
  crop_zoom: ({ away }) => ({ ...scaled(1 + 0.6 * away), window: [frame] }),
  spin: ({ away, isOut }) => ({ turn: isOut ? away : -away, ...scaled(1 - away), opacity: 1 - away }),
  ken_burns: ({ away }) => ({ ...scaled(1 + 0.35 * away), x: -0.12 * away, y: -0.08 * away, window: [frame] }),
}

function wiped({ away, isOut, options }: Way) {
  const { x, y } = directions[options['animation/wipe/direction']]
  const open = 1 - away
  // An edge that runs over the block: it opens behind itself on the way in, and closes on the way out.
  const isFromStart = x + y > 0 !== isOut
  const [start, end] = isFromStart ? [-beyond, open] : [1 - open, beyond]
  return x === 0 ? band(-beyond, start, beyond, end) : band(start, -beyond, end, beyond)
}

const wave = (phase: number): number => (1 - Math.cos(2 * Math.PI * phase)) / 2
const swing = (phase: number): number => Math.sin(2 * Math.PI * phase)

/** Two beats and a rest. */
const heartbeat = (phase: number): number =>
  phase < 0.3 ? wave(phase / 0.3) : phase < 0.6 ? 0.6 * wave((phase - 0.3) / 0.3) : 0

/** What goes on for as long as a block is there. `phase` goes from 0 to 1 in each round, and every round ends as it began. */
export const loops: Readonly<Record<string, (phase: number) => Piece>> = {
  spin_loop: (phase) => ({ turn: phase }),
  fade_loop: (phase) => ({ opacity: 1 - 0.85 * wave(phase) }),
  blur_loop: (phase) => ({ blur: 0.04 * wave(phase) }),
  pulsating_loop: (phase) => scaled(1 + 0.12 * heartbeat(phase)),
  breathing_loop: (phase) => scaled(1 + 0.06 * wave(phase)),
  jump_loop: (phase) => ({ y: -0.25 * Math.abs(swing(phase / 2)) }),
  squeeze_loop: (phase) => ({ scaleX: 1 + 0.12 * swing(phase), scaleY: 1 - 0.12 * swing(phase) }),
  sway_loop: (phase) => ({ turn: 0.02 * swing(phase), pivot: { x: 0.5, y: 1 } }),
  scale_loop: (phase) => scaled(1 - 0.25 * wave(phase)),
}
