import { clamp } from 'basics/numbers'
import type { NativeColor } from 'editor-kit/module'
import type { Box } from '../../geometry'
import { band, type Piece, type Polygon } from './Piece'

/** Where the characters and lines of a text stand, in parts of its frame. */
export interface TextPlaces {
  readonly characters: readonly Box[]
  readonly lines: readonly Box[]
  readonly color: NativeColor
}

type TextAnimation = (away: number, text: TextPlaces, isOut: boolean) => readonly Piece[]

const around = ({ x, y, width, height }: Box): Polygon => band(x, y, x + width, y + height)

/** Each of several has its turn, the later ones a little after the earlier. `lag` is the part of the time that the last one waits. */
function inTurn(away: number, index: number, count: number, lag: number): number {
  const start = count > 1 ? (index / (count - 1)) * lag : 0
  return 1 - clamp((1 - away - start) / (1 - lag), 0, 1)
}

/** Texts come apart into their characters or lines. */
export const textAnimations: Readonly<Record<string, TextAnimation>> = {
  typewriter_text: (away, { characters }) => {
    const typed = characters.slice(0, Math.round((1 - away) * characters.length))
    return [{ part: typed.map((box) => around(box)) }]
  },
  // A block runs over each line and leaves it behind.
  block_swipe_text: (away, { lines, color }, isOut) =>
    lines.map((line, index) => {
      const open = 1 - inTurn(away, index, lines.length, 0.4)
      const [front, back] = [Math.min(1, open * 2), Math.max(0, open * 2 - 1)]
      const at = (part: number) => (isOut ? line.x + line.width * (1 - part) : line.x + line.width * part)
      const [near, far] = isOut ? [at(front), at(back)] : [at(back), at(front)]
      const { y, height } = line
      const shown = isOut ? band(far, y, line.x + line.width, y + height) : band(line.x, y, near, y + height)
      return { part: [shown], ink: { area: band(near, y, far, y + height), color } }
    }),
  spread_text: (away, { characters }) =>
    characters.map((box) => ({
      part: [around(box)],
      x: (0.5 - box.x - box.width / 2) * away,
      opacity: 1 - away,
    })),
  merge_text: (away, { lines }) =>
    lines.map((line, index) => ({
      part: [around(line)],
      x: (index % 2 === 0 ? -1 : 1) * 0.6 * away,
      opacity: 1 - away,
    })),
}
