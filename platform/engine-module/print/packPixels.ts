import { zlibSync } from 'fflate'
import { joinBytes } from '../resources/joinBytes'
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
 * Packs pixels as PNG and PDF want them: rows, each after the number of its form, deflated. The platform's own deflate knows no
 * levels. So low ones use a quicker one, and high ones choose among more forms, which gains more than a slower deflate would.
 */
export async function packPixels(pixels: PlainPixels, level = usualLevel): Promise<Uint8Array<ArrayBuffer>> {
  if (level < usualLevel) {
    return zlibSync(joinBytes(written(pixels, level === 0 ? plain : fromAbove)), { level: level as 0 | 1 })
  }
  return deflated(written(pixels, await bestForm(pixels, forms.slice(0, level - 3))))
}

/** Tried out on a few bands from all over the picture. */
async function bestForm(pixels: PlainPixels, candidates: readonly Form[]): Promise<Form> {
  const bandHeight = 16
  const distance = Math.ceil(pixels.height / 256)
  const isSample = (y: number) => Math.floor(y / bandHeight) % distance === 0
  const packed = candidates.map((form) => deflated(written(pixels, form, isSample)))
  const sizes = (await Promise.all(packed)).map(({ length }) => length)
  return candidates[sizes.indexOf(Math.min(...sizes))]!
}

/** Enough at a time to be worth the call, and not so much that it would have to be found room for. */
const bytesAtATime = 2 ** 18

/** The rows in their form, many at a time. */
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
  for (let first = 0; first < wanted.length; first += rowsAtATime) {
    const rows = wanted.slice(first, first + rowsAtATime)
    const piece = new Uint8Array(rows.length * (length + 1))
    for (const [index, y] of rows.entries()) {
      const start = index * (length + 1)
      piece[start] = number
      write(rowAt(y), y > 0 ? rowAt(y - 1) : clear, depth, piece.subarray(start + 1, start + 1 + length))
    }
    yield piece
  }
}

async function deflated(pieces: Iterable<Uint8Array<ArrayBuffer>>): Promise<Uint8Array<ArrayBuffer>> {
  const { readable, writable } = new CompressionStream('deflate')
  const write = async () => {
    const writer = writable.getWriter()
    for (const piece of pieces) await writer.write(piece)
    await writer.close()
  }
  const [bytes] = await Promise.all([new Response(readable).arrayBuffer(), write()])
  return new Uint8Array(bytes)
}
