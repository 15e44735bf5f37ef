import { joinBytes } from 'basics/lists'
import { Zlib } from 'fflate'
import { Pauses } from './Pauses'
import type { PlainPixels } from './plainPixels'

/** How PNG and PDF write a row of pixels: as it is, or as what differs from its neighbours. The latter packs better in photos. */
interface Form {
  /** Stands before each row. */
  readonly number: number
  write(row: Uint8Array, above: Uint8Array, depth: number, written: Uint8Array): void
}

const plain: Form = { number: 0, write: (row, _, __, written) => written.set(row) }
const fromLeft: Form = {
  number: 1,
  write(row, _, depth, written) {
    written.set(row.subarray(0, depth))
    for (let index = depth; index < row.length; index++) written[index] = row[index]! - row[index - depth]!
  },
}
const fromAbove: Form = {
  number: 2,
  write(row, above, _, written) {
    for (let index = 0; index < row.length; index++) written[index] = row[index]! - above[index]!
  },
}
/** From whichever neighbour comes nearest to left + above - upper left. */
const fromNearest: Form = {
  number: 4,
  write(row, above, depth, written) {
    for (let index = 0; index < depth; index++) written[index] = row[index]! - above[index]!
    for (let index = depth; index < row.length; index++) {
      const [left, up, corner] = [row[index - depth]!, above[index]!, above[index - depth]!]
      const toLeft = Math.abs(up - corner)
      const toUp = Math.abs(left - corner)
      const toCorner = Math.abs(left + up - 2 * corner)
      const nearest = toLeft <= toUp && toLeft <= toCorner ? left : toUp <= toCorner ? up : corner
      written[index] = row[index]! - nearest
    }
  },
}

/** What those want who ask for neither a smaller file nor a faster one. */
const usualLevel = 5

/** The one that gains most with most pictures first. */
const forms = [fromAbove, plain, fromNearest, fromLeft]

/**
 * Packs pixels as PNG and PDF want them: rows, each after the number of its form, deflated. The platform's deflate knows no
 * levels, but the form makes more of a difference: low levels take the quickest, the usual one guesses, and high ones try.
 */
export async function packPixels(pixels: PlainPixels, level = usualLevel): Promise<Uint8Array<ArrayBuffer>> {
  if (level === 0) return stored(written(pixels, plain))
  if (level < usualLevel) return deflated(written(pixels, plain))
  const candidates = forms.slice(0, level - 3)
  const pack = (isWanted?: (y: number) => boolean) =>
    Promise.all(candidates.map((form) => deflated(written(pixels, form, isWanted))))
  if (level > usualLevel) {
    const packed = await pack()
    return packed[smallestOf(packed)]!
  }
  // A few bands from all over the picture.
  const distance = Math.ceil(pixels.height / 64)
  const samples = await pack((y) => (y >> 3) % distance === 0)
  return deflated(written(pixels, candidates[smallestOf(samples)]!))
}

function smallestOf(packed: readonly Uint8Array[]): number {
  const sizes = packed.map(({ length }) => length)
  return sizes.indexOf(Math.min(...sizes))
}

/** More than any stream holds back: a piece has been taken in when its writing has ended, and its memory can serve again. */
const bytesAtATime = 2 ** 18

/** The rows in their form, many at a time. All pieces lie in the same memory, one after the other. */
function* written(
  { bytes, width, height, depth }: PlainPixels,
  { number, write }: Form,
  isWanted = (_: number) => true,
): Generator<Uint8Array<ArrayBuffer>> {
  const length = width * depth
  const rowsAtATime = Math.max(1, Math.floor(bytesAtATime / (length + 1)))
  const rowAt = (y: number) => bytes.subarray(y * length, (y + 1) * length)
  const clear = new Uint8Array(length)
  const wanted = Array.from({ length: height }, (_, y) => y).filter(isWanted)
  const piece = new Uint8Array(Math.min(rowsAtATime, wanted.length) * (length + 1))
  for (let first = 0; first < wanted.length; first += rowsAtATime) {
    const rows = wanted.slice(first, first + rowsAtATime)
    for (const [index, y] of rows.entries()) {
      const start = index * (length + 1)
      piece[start] = number
      write(rowAt(y), y > 0 ? rowAt(y - 1) : clear, depth, piece.subarray(start + 1, start + 1 + length))
    }
    yield piece.subarray(0, rows.length * (length + 1))
  }
}

function stored(pieces: Iterable<Uint8Array>): Uint8Array<ArrayBuffer> {
  const parts: Uint8Array[] = []
  const file = new Zlib({ level: 0 }, (part) => parts.push(part))
  for (const piece of pieces) file.push(piece)
  file.push(new Uint8Array(), true)
  return joinBytes(parts)
}

/** The platform packs each piece while the window waits, so there are pauses between them. */
export async function deflated(pieces: Iterable<Uint8Array<ArrayBuffer>>): Promise<Uint8Array<ArrayBuffer>> {
  const { readable, writable } = new CompressionStream('deflate')
  const write = async () => {
    const writer = writable.getWriter()
    const pauses = new Pauses()
    for (const piece of pieces) {
      await pauses.take()
      await writer.write(piece)
    }
    await writer.close()
  }
  const [bytes] = await Promise.all([new Response(readable).arrayBuffer(), write()])
  return new Uint8Array(bytes)
}
