import type { FinishedGeneration, GenerationOutput, GenerationResult, StreamedGeneration } from '../contract'
import { isAbortError, messageOf } from '../run'

/** How a run ends in which something was thrown. */
export function brokenOff(error: unknown, signal: AbortSignal): GenerationResult {
  const message = messageOf(error)
  return signal.aborted || isAbortError(error) ? { status: 'aborted', message } : { status: 'error', message, error }
}

/** Only what is whole can become an asset. */
export function refuseStream(result: FinishedGeneration | StreamedGeneration): GenerationOutput {
  if (result.type === 'sync') return result.output
  // Nobody will read it.
  result.output.return(undefined).catch(() => {})
  throw new Error('Async generation is not supported in this context yet.')
}
