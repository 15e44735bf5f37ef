import { productsOf } from './products'

/** How large a network is. */
export interface Sizes {
  /** So many signs are told apart: those that share a row hardly ever meet. */
  readonly signs: number
  /** Numbers that stand for a word, and those that a direction of a layer remembers. */
  readonly word: number
  readonly memory: number
  readonly roles: number
}

/** Numbers as they are written: a byte for each, after how much one counts. */
interface Block {
  readonly unit: number
  readonly bytes: Int8Array
}

interface Linear {
  /** The factors of each result, row by row. */
  readonly factors: Block
  readonly offsets: Float32Array
}

/** One way through the words, remembering what was read (a gated recurrent unit). */
interface Direction {
  readonly seen: Linear
  readonly kept: Linear
}

/** A small neural network, as `teaching` has made it. */
export interface Network extends Pick<Sizes, 'word'> {
  readonly table: Block
  readonly layers: readonly { readonly ahead: Direction; readonly back: Direction }[]
  readonly rating: Linear
  /** How well each role follows each other one, the former word's first. */
  readonly steps: Float32Array
  readonly times: (linear: Linear, numbers: Float32Array) => Float32Array
}

/** Takes a network apart that was written as bytes. */
export function networkFrom(bytes: Uint8Array, { signs, word, memory, roles }: Sizes): Network {
  const view = new DataView(bytes.buffer, bytes.byteOffset)
  const { factors: all, sumsOf } = productsOf(bytes)
  let at = 0
  const block = (length: number): Block => {
    const start = at + 4
    at = start + length
    return { unit: view.getFloat32(start - 4, true), bytes: all.subarray(start, at) }
  }
  const linear = (size: number, results: number): Linear => ({
    factors: block(size * results),
    offsets: numbersOf(block(results)),
  })
  const direction = (size: number): Direction => ({
    seen: linear(size, 3 * memory),
    kept: linear(memory, 3 * memory),
  })
  const layer = (size: number) => ({ ahead: direction(size), back: direction(size) })
  return {
    word,
    table: block(signs * word),
    layers: [layer(word), layer(2 * memory)],
    rating: linear(2 * memory, roles),
    steps: numbersOf(block(roles * roles)),
    times({ factors, offsets }, numbers) {
      const { unit, sums } = sumsOf(factors.bytes, numbers)
      const results = offsets.slice()
      for (let place = 0; place < results.length; place++) results[place]! += sums[place]! * unit * factors.unit
      return results
    },
  }
}

function numbersOf({ unit, bytes }: Block): Float32Array {
  const numbers = new Float32Array(bytes)
  for (let place = 0; place < numbers.length; place++) numbers[place]! *= unit
  return numbers
}

/** How well each role suits each word, in view of all others. */
export function ratingsOf(
  signs: readonly (readonly number[])[],
  { times, word: wordSize, table, layers, rating }: Network,
): readonly Float32Array[] {
  let words = signs.map((rows) => {
    const sum = new Float32Array(wordSize)
    for (const row of rows)
      for (let place = 0; place < wordSize; place++) sum[place]! += table.bytes[row * wordSize + place]! * table.unit
    return sum
  })
  for (const { ahead, back } of layers) {
    const [before, after] = [read(words, ahead, times), read(words.toReversed(), back, times).reverse()]
    words = before.map((memory, place) => Float32Array.of(...memory, ...after[place]!))
  }
  return words.map((word) => times(rating, word))
}

/** What is remembered at each word. */
function read(words: readonly Float32Array[], { seen, kept }: Direction, times: Network['times']): Float32Array[] {
  const memorySize = kept.offsets.length / 3
  let memory = new Float32Array(memorySize)
  return words.map((word) => {
    const [now, then] = [times(seen, word), times(kept, memory)]
    memory = memory.map((former, place) => {
      const [second, third] = [place + memorySize, place + 2 * memorySize]
      const recall = share(now[place]! + then[place]!)
      const keep = share(now[second]! + then[second]!)
      const next = Math.tanh(now[third]! + recall * then[third]!)
      return next + keep * (former - next)
    })
    return memory
  })
}

const share = (number: number): number => 1 / (1 + Math.exp(-number))
