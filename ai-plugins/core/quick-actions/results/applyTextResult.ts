import type { FinishedGeneration, StreamedGeneration, StreamedOutput } from '../../contract'
import { untilAborted } from '../../run'
import { type AppliedResult, appliedResult, type ResultTarget } from './AppliedResult'
import { keepText } from './keepText'

/** Writes a text into all targets, a streamed one as it comes. What a broken stream has brought stays. */
export async function applyTextResult(
  result: FinishedGeneration | StreamedGeneration,
  { blockIds, trelvo, abortSignal }: ResultTarget,
): Promise<AppliedResult> {
  const { engine } = trelvo
  const { block } = engine
  const former = blockIds.map((id) => ({ id, restore: keepText(engine, id) }))
  const write = (text: string) => {
    for (const id of blockIds) if (block.isValid(id)) block.setString(id, 'text/text', text)
  }
  const text = result.type === 'async' ? await follow(result.output, write, abortSignal) : textOf(result.output)
  if (text === undefined) throw new Error('Output kind from generation is not text')
  const onAfter = () => write(text)
  const onBefore = () => {
    for (const { id, restore } of former) if (block.isValid(id)) restore()
  }
  onAfter()
  return appliedResult(engine, onBefore, onAfter)
}

const textOf = (output: unknown): string | undefined => {
  if (typeof output === 'string') return output
  const { kind, text } = output as { readonly kind?: unknown; readonly text?: unknown }
  return kind === 'text' && typeof text === 'string' ? text : undefined
}

/** Gives the last text. Every item holds all of the text so far. */
async function follow(
  stream: StreamedOutput,
  write: (text: string) => void,
  signal: AbortSignal,
): Promise<string | undefined> {
  let last: string | undefined
  try {
    for (;;) {
      const { done, value } = await untilAborted(stream.next(), signal)
      if (done) return last
      last = textOf(value) ?? last ?? ''
      write(last)
    }
  } catch (error) {
    // Nobody waits for the rest.
    stream.return(undefined).catch(() => {})
    throw error
  }
}
