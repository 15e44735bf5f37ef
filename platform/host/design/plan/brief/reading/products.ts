/** `products.wat`: four numbers at a time, which takes a tenth of what it takes JavaScript. */
const code = `
AGFzbQEAAAABCQFgBX9/f39/AAIGAQAAAgABAwIBAAcHAQNhZGQAAArhAQHeAQIBfwR7A0AgASEF/QwAAAAAAAAAAAAAAAAAAAAAIQYgBiEHIAYh
CCAGIQkDQCAGIAD9AAQAIAX9AAQA/eYB/eQBIQYgByAA/QAEECAF/QAEEP3mAf3kASEHIAggAP0ABCAgBf0ABCD95gH95AEhCCAJIAD9AAQwIAX9
AAQw/eYB/eQBIQkgAEHAAGohACAFQcAAaiIFIAJJDQALIAYgB/3kASAIIAn95AH95AEhBiADIAMqAgAgBv0fACAG/R8BkiAG/R8CIAb9HwOSkpI4
AgAgA0EEaiIDIARJDQALCw==`

/** Memory for so many numbers, and what multiplies those that lie in it. */
export function productsIn(size: number) {
  const memory = new WebAssembly.Memory({ initial: Math.ceil((4 * size) / 2 ** 16) })
  const { exports } = new WebAssembly.Instance(new WebAssembly.Module(Buffer.from(code, 'base64')), {
    '': { '': memory },
  })
  const add = exports.add as (...places: readonly number[]) => void
  return {
    numbers: new Float32Array(memory.buffer),
    /** Adds to each result the products of its row of factors with the numbers, of which there are some times sixteen. */
    add(factors: Float32Array, numbers: Float32Array, results: Float32Array): void {
      const end = (of: Float32Array) => of.byteOffset + of.byteLength
      add(factors.byteOffset, numbers.byteOffset, end(numbers), results.byteOffset, end(results))
    },
  }
}
