/**
 * Computes SHA-256 synchronously, with 32-bit integers alone. The constants come from the roots of
 * the first 64 primes, of which 311 is the last. `sha256` sends the whole blocks and then the
 * padded ending through `addBlock`, which changes the one `hash` in place, so blocks have to come
 * in their order.
 */
const primes = Array.from({ length: 311 }, (_, index) => index + 2)
  .filter((number, _, all) => !all.some((other) => other < number && number % other === 0))
  .slice(0, 64)

/** The first 32 bits behind the point. */
const fraction = (number: number) => ((number % 1) * 2 ** 32) | 0
const constants = primes.map((prime) => fraction(Math.cbrt(prime)))
const start = primes.slice(0, 8).map((prime) => fraction(Math.sqrt(prime)))

const turn = (word: number, by: number) => (word >>> by) | (word << (32 - by))

/** As FIPS 180-4 has it: far slower than the browser's own. */
export function sha256(bytes: Uint8Array): Uint8Array {
  const hash = Int32Array.from(start)
  const words = new Int32Array(64)
  // Rounds down to full blocks: of 1000 bytes 960 are read in place, and 40 go to `ending`.
  const whole = bytes.length & ~63
  const read = (from: Uint8Array) => {
    // The offset matters, as a subarray shares the buffer of the whole message.
    const view = new DataView(from.buffer, from.byteOffset, from.byteLength)
    for (let at = 0; at < from.length; at += 64) addBlock(hash, words, view, at)
  }
  read(bytes.subarray(0, whole))
  read(ending(bytes.subarray(whole), bytes.length))
  const result = new DataView(new ArrayBuffer(32))
  for (const [index, word] of hash.entries()) result.setInt32(index * 4, word)
  return new Uint8Array(result.buffer)
}

/** What is left of the message, a bit that closes it, and its length in bits. */
function ending(rest: Uint8Array, length: number): Uint8Array {
  // The closing byte and the length take 9 bytes: 55 + 9 fill 64 exactly, while 56 need a second
  // block.
  const end = new Uint8Array(rest.length < 56 ? 64 : 128)
  end.set(rest)
  end[rest.length] = 0x80
  new DataView(end.buffer).setBigUint64(end.length - 8, BigInt(length) * 8n)
  return end
}

type Eight = [number, number, number, number, number, number, number, number]

function addBlock(hash: Int32Array, words: Int32Array, view: DataView, at: number): void {
  for (let index = 0; index < 16; index++) words[index] = view.getInt32(at + index * 4)
  for (let index = 16; index < 64; index++) {
    const [near, far] = [words[index - 2]!, words[index - 15]!]
    const mixed = (turn(near, 17) ^ turn(near, 19) ^ (near >>> 10)) + (turn(far, 7) ^ turn(far, 18) ^ (far >>> 3))
    // Storing into an Int32Array cuts the sum to 32 bits, as the algorithm's addition wants it.
    words[index] = mixed + words[index - 7]! + words[index - 16]!
  }
  let [a, b, c, d, e, f, g, h] = hash as Iterable<number> as Eight
  for (let index = 0; index < 64; index++) {
    // May exceed 32 bits, but stays exact as a double until `| 0` cuts it below.
    const first =
      h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + ((e & f) ^ (~e & g)) + constants[index]! + words[index]!
    const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c))
    ;[h, g, f, e, d, c, b, a] = [g, f, e, (d + first) | 0, c, b, a, (first + second) | 0]
  }
  for (const [index, word] of [a, b, c, d, e, f, g, h].entries()) hash[index]! += word
}
