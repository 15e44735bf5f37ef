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
  readonly table: Float32Array
  readonly layers: readonly { readonly ahead: Direction; readonly back: Direction }[]
  readonly rating: Linear
  /** How well each role follows each other one, the former word's first. */
  readonly steps: Float32Array
}

/** Takes a network apart that was written as bytes: before each block of them stands how much one counts. */
export function networkFrom(bytes: Uint8Array, { signs, word, memory, roles }: Sizes): Network {
  const view = new DataView(bytes.buffer, bytes.byteOffset)
  let at = 0
  const numbers = (length: number): Float32Array => {
    const unit = view.getFloat32(at, true)
    const block = new Int8Array(bytes.buffer, bytes.byteOffset + at + 4, length)
    at += 4 + length
    // `Float32Array.from` takes ten times as long, and the host would stand still for it.
    const found = new Float32Array(length)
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
    word,
    table: numbers(signs * word),
    layers: [layer(word), layer(2 * memory)],
    rating: linear(2 * memory, roles),
    steps: numbers(roles * roles),
  }
}

/** How well each role suits each word, in view of all others. */
export function ratingsOf(signs: readonly (readonly number[])[], { word: wordSize, table, layers, rating }: Network) {
  let words = signs.map((rows) => {
    const sum = new Float32Array(wordSize)
    for (const row of rows) for (let place = 0; place < wordSize; place++) sum[place]! += table[row * wordSize + place]!
    return sum
  })
  for (const { ahead, back } of layers) {
    const [before, after] = [read(words, ahead), read(words.toReversed(), back).reverse()]
    words = before.map((memory, place) => Float32Array.of(...memory, ...after[place]!))
  }
  return words.map((word) => times(rating, word))
}

/** What is remembered at each word. */
function read(words: readonly Float32Array[], { seen, kept }: Direction): Float32Array[] {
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

function times({ factors, offsets }: Linear, numbers: Float32Array): Float32Array {
  const results = Float32Array.from(offsets)
  for (let result = 0, at = 0; result < results.length; result++) {
    // Four sums side by side don't wait for each other. All sizes are divisible by four.
    let [one, two, three, four] = [0, 0, 0, 0]
    for (let place = 0; place < numbers.length; place += 4, at += 4) {
      one += factors[at]! * numbers[place]!
      two += factors[at + 1]! * numbers[place + 1]!
      three += factors[at + 2]! * numbers[place + 2]!
      four += factors[at + 3]! * numbers[place + 3]!
    }
    results[result]! += one + two + three + four
  }
  return results
}
