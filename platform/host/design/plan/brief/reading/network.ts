import { productsIn } from './products'

/** How large a network is. */
export interface Sizes {
  /** So many signs are told apart: those that share a row hardly ever meet. */
  readonly signs: number
  /** Numbers that stand for a word, and those that a direction of a layer remembers. */
  readonly word: number
  readonly memory: number
  readonly roles: number
}

interface Linear {
  /** The factors of each result, row by row. */
  readonly factors: Float32Array
  readonly offsets: Float32Array
}

/** One way through the words, remembering what was read (a gated recurrent unit). */
interface Direction {
  readonly seen: Linear
  readonly kept: Linear
}

/** A small neural network, as `teaching` has made it. */
export interface Network extends Pick<Sizes, 'word'> {
  readonly times: (linear: Linear, numbers: Float32Array) => Float32Array
  readonly table: Float32Array
  readonly layers: readonly { readonly ahead: Direction; readonly back: Direction }[]
  readonly rating: Linear
  /** How well each role follows each other one, the former word's first. */
  readonly steps: Float32Array
}

/** Takes a network apart that was written as bytes: before each block of them stands how much one counts. */
export function networkFrom(bytes: Uint8Array, { signs, word, memory, roles }: Sizes): Network {
  const view = new DataView(bytes.buffer, bytes.byteOffset)
  const products = productsIn(bytes.length + 5 * memory)
  let [at, used] = [0, 0]
  const room = (length: number) => products.numbers.subarray(used, (used += length))
  const [given, results] = [room(2 * memory), room(3 * memory)]
  const numbers = (length: number): Float32Array => {
    const unit = view.getFloat32(at, true)
    const block = new Int8Array(bytes.buffer, bytes.byteOffset + at + 4, length)
    at += 4 + length
    const found = room(length)
    for (let place = 0; place < length; place++) found[place] = block[place]! * unit
    return found
  }
  const linear = (size: number, results: number): Linear => ({
    factors: numbers(size * results),
    offsets: numbers(results),
  })
  const direction = (size: number): Direction => ({
    seen: linear(size, 3 * memory),
    kept: linear(memory, 3 * memory),
  })
  const layer = (size: number) => ({ ahead: direction(size), back: direction(size) })
  return {
    times({ factors, offsets }, numbers) {
      const [own, found] = [given.subarray(0, numbers.length), results.subarray(0, offsets.length)]
      own.set(numbers)
      found.set(offsets)
      products.add(factors, own, found)
      return found.slice()
    },
    word,
    table: numbers(signs * word),
    layers: [layer(word), layer(2 * memory)],
    rating: linear(2 * memory, roles),
    steps: numbers(roles * roles),
  }
}

/** How well each role suits each word, in view of all others. */
export function ratingsOf(
  signs: readonly (readonly number[])[],
  { times, word: wordSize, table, layers, rating }: Network,
) {
  let words = signs.map((rows) => {
    const sum = new Float32Array(wordSize)
    for (const row of rows) for (let place = 0; place < wordSize; place++) sum[place]! += table[row * wordSize + place]!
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
