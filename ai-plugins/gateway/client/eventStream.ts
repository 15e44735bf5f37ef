/*
 * Turns the event stream of a generation into its result. The bytes of the answer are cut into
 * named events by one shared reader, which two consumers use: one waits for the address of a
 * finished file, the other gathers a growing text. Both throw a gateway error on a failure event,
 * and both close the connection as soon as they stop reading.
 */
import { GatewayError } from './GatewayError'

/** A file that a generation made. */
interface OutputEntry {
  readonly url?: string
  readonly type?: 'image_url' | 'video_url' | 'audio_url'
  readonly content_type?: string
}

export type OutputFilter = (entry: OutputEntry) => boolean

interface GatewayEvent {
  readonly name: string
  readonly data: string
}

/** The address of the file that was generated, as soon as the gateway tells it. */
export async function readCompletedOutputUrl(
  answer: Response,
  {
    abortSignal,
    outputFilter = () => true,
  }: { readonly abortSignal?: AbortSignal; readonly outputFilter?: OutputFilter },
): Promise<string> {
  for await (const { name, data } of readEvents(answer, abortSignal)) {
    if (name === 'generation.failed') throw failedGeneration(data)
    if (name !== 'generation.completed') continue
    const { output } = payloadOf<{ output: readonly OutputEntry[] }>(data)
    // Only the first match counts; if it has no address, later entries are not tried.
    const url = output?.find(outputFilter)?.url
    if (!url) throw new Error('Gateway response did not include a matching output')
    return url
  }
  throw new Error('SSE stream ended without a completion event')
}

/** Gives the whole text so far each time that it has grown, and at the end once more as its result. */
export async function* readTextDeltas(answer: Response, abortSignal?: AbortSignal): AsyncGenerator<string, string> {
  let text = ''
  for await (const { name, data } of readEvents(answer, abortSignal)) {
    if (name === 'generation.failed') throw failedGeneration(data)
    // The text comes from the deltas alone; the payload of this event is not read.
    if (name === 'generation.completed') return text
    if (name !== 'generation.delta') continue
    const delta = payloadOf<{ contentType: string; data: string }>(data)
    if (delta.contentType === 'text') yield (text += delta.data ?? '')
  }
  // A text that broke off is still worth having.
  if (!text) throw new Error('SSE stream ended without content')
  return text
}

async function* readEvents(answer: Response, abortSignal: AbortSignal | undefined): AsyncGenerator<GatewayEvent> {
  if (!answer.body) throw new Error('Response body is not readable')
  const reader = answer.body.getReader()
  const decoder = new TextDecoder()
  // Holds the start of a line whose end has not arrived yet. Whatever is left in it when the
  // stream ends is dropped.
  let unfinished = ''
  let name = ''
  try {
    while (true) {
      if (abortSignal?.aborted) throw new Error('Generation aborted')
      const { done, value } = await reader.read()
      if (done) return
      // The stream option keeps the bytes of a cut letter back until the rest arrives.
      const text = `${unfinished}${decoder.decode(value, { stream: true })}`
      // For 'event: a\nda' this is 9, which leaves 'da' for the next round. Without a line break
      // it is 0 and everything waits.
      const end = text.lastIndexOf('\n') + 1
      unfinished = text.slice(end)
      const lines = text.slice(0, end).split('\n')
      for (const line of lines.map((line) => line.trim())) {
        if (line.startsWith('event:')) name = line.slice('event:'.length).trim()
        if (!name || !line.startsWith('data:')) continue
        const event = { name, data: line.slice('data:'.length).trim() }
        // Cleared so that a further data line without its own event line is ignored.
        name = ''
        yield event
      }
    }
  } finally {
    // Whoever has what it wanted closes the line; the gateway may keep it open.
    reader.cancel().catch(() => {})
    reader.releaseLock()
  }
}

function failedGeneration(data: string): GatewayError {
  const { error, request_id } = payloadOf<{
    error: { code: string; message: string; provider: string; upstream_status: number }
    request_id: string
  }>(data)
  // The failure came inside a stream and not as an HTTP status, hence the 0.
  return new GatewayError({
    operation: 'generate',
    code: error?.code ?? 'generation_failed',
    status: 0,
    detail: error?.message,
    provider: error?.provider,
    upstreamStatus: error?.upstream_status,
    requestId: request_id,
  })
}

/**
 * A payload of null becomes an empty object, while broken JSON throws through to the caller.
 */
const payloadOf = <Payload>(data: string) => (JSON.parse(data) ?? {}) as Partial<Payload>
