/**
 * Copies the pieces one after another into a new array: lengths 2 and 3 give 5 bytes, the second
 * piece starting at 2.
 */
export function joinBytes(pieces: Iterable<Uint8Array>): Uint8Array<ArrayBuffer> {
  // The pieces are gone through twice, which an iterator such as a generator doesn't allow.
  const all = [...pieces]
  const bytes = new Uint8Array(all.reduce((length, piece) => length + piece.length, 0))
  let at = 0
  for (const piece of all) {
    bytes.set(piece, at)
    at += piece.length
  }
  return bytes
}
