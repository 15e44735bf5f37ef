/*
 * Answers one request with a stream of server-sent events. Text goes out piece by piece, while
 * other output is made through `make`, kept as a file and told as a URL in the last event. The
 * status 200 is sent before the work begins, so a later failure can be told just as an event. One
 * abort signal, set off when the response closes, is shared by the text loop, the maker and the
 * error handling. Payment comes after the output is there and before its completion is told.
 */
import type { ServerResponse } from 'node:http'
import type { GatewayFiles, GeneratedFile } from './GatewayFiles'
import { GenerationFailure } from './GenerationFailure'
import type { Model } from './models'
import type { ModelInput } from './requests'
import { inPieces } from './text'

/** Has something made where it keeps nobody waiting. */
export type MakeElsewhere = (
  maker: 'makePicture' | 'makeFilm' | 'speak',
  input: [ModelInput, folder: string],
  signal: AbortSignal,
) => Promise<GeneratedFile>

interface Surroundings {
  readonly files: GatewayFiles
  readonly make: MakeElsewhere
  readonly pause: (ms: number) => Promise<void>
  /**
   * Awaited before the completed event; if it rejects, the client hears of a failure instead.
   */
  readonly pay: () => Promise<void>
  /** Checks may want a generation that breaks off. */
  readonly fails: boolean
}

/**
 * Fifty pieces of text thus take at least 3 seconds.
 */
const pieceMs = 60

/** Runs a model and tells of it in events. Whoever closes the line ends the work, gets nothing and pays nothing. */
export async function streamGeneration(
  response: ServerResponse,
  model: Model,
  input: ModelInput,
  { files, make, pause, pay, fails }: Surroundings,
): Promise<void> {
  // The blank line ends an event. JSON escapes line breaks within strings, so the data stays on
  // its one line.
  const tell = (name: string, data: unknown) => response.write(`event: ${name}\ndata: ${JSON.stringify(data)}\n\n`)
  const cancelling = new AbortController()
  // A response also closes after a normal end; by then the abort finds no work left to stop.
  response.once('close', () => cancelling.abort())
  const { signal } = cancelling
  // Flushing sends the headers at once; Node would otherwise hold them back until the first event,
  // which may be long in coming when a file is made.
  response.writeHead(200, { 'Content-Type': 'text/event-stream' }).flushHeaders()
  try {
    // Thrown within the try, so it takes the same way as a real failure and comes before any
    // payment.
    if (fails) throw new GenerationFailure('upstream_error', 'The model is overloaded.')
    // Stays empty for text, which has already gone out in the deltas.
    const output = []
    if (model.makes === 'text')
      for (const data of inPieces(model.write(input))) {
        await pause(pieceMs)
        // The client may have left during the pause, so this is asked after it and before the next
        // piece is written.
        signal.throwIfAborted()
        tell('generation.delta', { contentType: 'text', data })
      }
    else {
      const file = await make(model.maker, [input, files.folder], signal)
      output.push({ url: await files.keep(file), type: `${model.makes}_url`, content_type: file.type })
    }
    // The line may have closed while the file was being kept. Throwing here skips the payment.
    signal.throwIfAborted()
    await pay()
    tell('generation.completed', { output })
  } catch (error) {
    // Once the line is closed there is nobody to tell, whatever the error was.
    if (signal.aborted) return
    const isKnown = error instanceof GenerationFailure
    // The details of an unexpected error go to the log; the client gets a general message in their
    // place.
    if (!isKnown) console.error(`${model.id} failed:`, error)
    const { code, message } = isKnown ? error : new GenerationFailure('internal_error', 'The generation failed.')
    // The part of the id before the first slash: "maker/name" gives "maker".
    const [provider] = model.id.split('/')
    tell('generation.failed', { error: { code, message, provider }, request_id: response.getHeader('x-request-id') })
  }
  response.end()
}
