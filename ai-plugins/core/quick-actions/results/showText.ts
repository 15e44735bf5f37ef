import { type DressedRun, dressedRuns, lateChangesOf, writeDressed } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'
import type { FinishedGeneration, StreamedGeneration, StreamedOutput } from '../../contract'
import { untilAborted } from '../../run'
import { type ResultTarget, type ShownResult, standInsOf } from './ResultTarget'
import { stayingLooks } from './stayingLooks'

/** Shows a text in all targets, a streamed one as it comes. */
export async function showText(
  result: FinishedGeneration | StreamedGeneration,
  { engine, blockIds, abortSignal }: ResultTarget,
): Promise<ShownResult> {
  const { block } = engine
  const looks = new Map<BlockId, readonly DressedRun[]>()
  for (const id of [...blockIds, ...standInsOf(engine, blockIds)])
    if (block.isValid(id)) looks.set(id, dressedRuns(block, id))
  const write = (id: BlockId, text: string) => {
    if (block.isValid(id)) writeDressed(block, id, text, stayingLooks(looks.get(id) ?? [], text))
  }
  const show = (text: string) => {
    for (const id of standInsOf(engine, blockIds)) lateChangesOf(engine).write(id, () => write(id, text))
  }
  const text = result.type === 'async' ? await follow(result.output, show, abortSignal) : textOf(result.output)
  // Also reached when a stream ends without a single item; an empty text passes.
  if (text === undefined) throw new Error('Output kind from generation is not text')
  show(text)
  return { output: { kind: 'text', text }, accept: (id) => write(id, text) }
}

const textOf = (output: unknown): string | undefined => {
  if (typeof output === 'string') return output
  const { kind, text } = output as { readonly kind?: unknown; readonly text?: unknown }
  return kind === 'text' && typeof text === 'string' ? text : undefined
}

/** Gives the last text. Every item holds all of the text so far. */
async function follow(
  stream: StreamedOutput,
  show: (text: string) => void,
  signal: AbortSignal,
): Promise<string | undefined> {
  let last: string | undefined
  try {
    for (;;) {
      const { done, value } = await untilAborted(stream.next(), signal)
      if (done) return last
      // An item without readable text repeats the last one: after "Ra" it stays "Ra", and at the
      // start it gives an empty text.
      last = textOf(value) ?? last ?? ''
      show(last)
    }
  } catch (error) {
    // Nobody waits for the rest.
    stream.return(undefined).catch(() => {})
    throw error
  }
}
