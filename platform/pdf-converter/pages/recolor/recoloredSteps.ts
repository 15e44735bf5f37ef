/*
 * Rewrites the colour operators in one stream of drawing steps. It follows the colour space of
 * fill and stroke through the steps, keeps a reader for each side, and notes replacements by byte
 * position. These are spliced in only after reading, so positions stay true to the given bytes.
 */
import type { PDFDict } from 'pdf-lib'
import { type Mixed, screenReader } from '../../color/screenReader'
import { spaceOf } from '../../color/spaces'
import { key } from '../../file/objects'
import { joinBytes } from '../../file/streams'
import { operationsOf } from '../content'
import type { Mix } from './recolorPage'

/** A place in the steps, and what stands there now. */
interface Change {
  /**
   * Start is the first byte replaced and end the first one kept after it.
   */
  readonly start: number
  readonly end: number
  readonly text: string
}

/** How the colours that follow are read, where they are the screen's. */
type Readers = Partial<Record<'fill' | 'stroke', ReturnType<typeof screenReader>>>

/** The steps that draw a page, with inks where they name colours of screens; nothing when they name none. */
export function recoloredSteps(bytes: Uint8Array, resources: PDFDict, inks: Mix, mixed: Mixed): Uint8Array | undefined {
  const changes: Change[] = []
  // Readers are saved by q and restored by Q, as the colour spaces themselves are.
  const former: Readers[] = []
  let now: Readers = {}
  for (const { operator, operands, start, end } of operationsOf(bytes)) {
    const side = /^[A-Z]/.test(operator) ? 'stroke' : 'fill'
    const isStroke = side === 'stroke'
    const change = (text: string) => changes.push({ start, end, text })
    switch (operator) {
      case 'q':
        former.push(now)
        break
      case 'Q':
        now = former.pop() ?? now
        break
      case 'rg':
      case 'RG':
        if (mixed === 'all') change(`${inks(operands.map(Number)).join(' ')} ${isStroke ? 'K' : 'k'}`)
        // The side has left its named space, so an earlier reader must not touch later numbers.
        now = { ...now, [side]: undefined }
        break
      case 'cs':
      case 'CS': {
        // Without a reader the space stays as written, and the sc and scn that follow stay too.
        const read = screenReader(spaceOf(key(operands[0]?.slice(1) ?? ''), resources), mixed)
        if (read) change(`/DeviceCMYK ${operator}`)
        now = { ...now, [side]: read }
        break
      }
      case 'g':
      case 'G':
      case 'k':
      case 'K':
        now = { ...now, [side]: undefined }
        break
      case 'sc':
      case 'scn':
      case 'SC':
      case 'SCN': {
        // The reader turns the operands into red, green and blue; with none set, the step is kept.
        const rgb = now[side]?.(operands.map(Number))
        if (rgb) change(`${inks(rgb).join(' ')} ${operator}`)
        break
      }
    }
  }
  if (changes.length === 0) return undefined
  return spliced(bytes, changes)
}

/**
 * Needs changes in rising order without overlap, which reading front to back gives.
 */
function spliced(bytes: Uint8Array, changes: readonly Change[]): Uint8Array {
  const parts: Uint8Array[] = []
  let at = 0
  for (const { start, end, text } of changes) {
    parts.push(bytes.subarray(at, start), new TextEncoder().encode(text))
    at = end
  }
  return joinBytes([...parts, bytes.subarray(at)])
}
