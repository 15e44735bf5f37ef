/**
 * Reads a body to its end, or to a length after which the rest isn't wanted. An abort breaks it off with its reason.
 * The stream is given up as soon as no more of it is needed.
 */
export async function readChunks(
  body: ReadableStream<Uint8Array> | null,
  {
    limit = Number.POSITIVE_INFINITY,
    signal,
    onProgress,
  }: {
    readonly limit?: number
    readonly signal: AbortSignal
    readonly onProgress: (received: number) => void
  },
): Promise<Uint8Array> {
  if (!body) return new Uint8Array()
  const reader = body.getReader()
  const chunks: Uint8Array[] = []
  let received = 0
  try {
    while (received < limit) {
      const { done, value } = await reader.read()
      signal.throwIfAborted()
      if (done) return join(chunks, received)
      const kept = value.subarray(0, limit - received)
      chunks.push(kept)
      received += kept.length
      onProgress(received)
    }
    return join(chunks, received)
  } finally {
    // Cancelling a stream that has ended does nothing.
    reader.cancel(signal.reason).catch(() => {})
  }
}

function join(chunks: readonly Uint8Array[], length: number): Uint8Array {
  const joined = new Uint8Array(length)
  let offset = 0
  for (const chunk of chunks) {
    joined.set(chunk, offset)
    offset += chunk.length
  }
  return joined
}
