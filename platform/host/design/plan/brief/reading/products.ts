/** `products.wat`: sixteen numbers at a time, which takes a tenth of what it takes JavaScript. */
const code = `
AGFzbQEAAAABCQFgBX9/f39/AAIGAQAAAgABAwIBAAcHAQNzdW0AAAqQAQGNAQIBfwJ7A0AgASEF/QwAAAAAAAAAAAAAAAAAAAAAIQcDQCAA/QAE
ACEGIAcgBv2HASAF/QAEAP26ASAG/YgBIAX9AAQQ/boB/a4B/a4BIQcgAEEQaiEAIAVBIGoiBSACSQ0ACyADIAf9GwAgB/0bAWogB/0bAiAH/RsD
amo2AgAgA0EEaiIDIARJDQALCw==`

/** So many numbers are multiplied at once, and as many sums found. */
const most = 1024
/** Numbers are counted in steps so small that their sums still have room in four bytes. */
const steps = 2 ** 13

/** Bytes of which some are factors, and what gives for each of their rows the sum of its products with the same numbers. */
export function productsOf(bytes: Uint8Array) {
  const start = 6 * most
  const memory = new WebAssembly.Memory({ initial: Math.ceil((start + bytes.length) / 2 ** 16) })
  const { exports } = new WebAssembly.Instance(new WebAssembly.Module(Buffer.from(code, 'base64')), {
    '': { '': memory },
  })
  const sum = exports.sum as (...places: readonly number[]) => void
  const [sums, given] = [new Int32Array(memory.buffer, 0, most), new Int16Array(memory.buffer, 4 * most, most)]
  const factors = new Int8Array(memory.buffer, start, bytes.length)
  factors.set(bytes)
  return {
    factors,
    /** The numbers are some times sixteen, the sums are told in `unit`. */
    sumsOf(rows: Int8Array, numbers: Float32Array) {
      const unit = numbers.reduce((most, number) => Math.max(most, Math.abs(number)), 0) / steps || 1
      given.set(numbers.map((number) => number / unit))
      const found = sums.subarray(0, rows.length / numbers.length)
      sum(rows.byteOffset, given.byteOffset, given.byteOffset + 2 * numbers.length, 0, found.byteLength)
      return { unit, sums: found }
    },
  }
}
