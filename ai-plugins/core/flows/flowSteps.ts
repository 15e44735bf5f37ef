import { messageOf } from 'basics/words'
import type { BlockId } from 'editor-kit/module'
import type {
  FinishedGeneration,
  GenerationInput,
  GenerationOutput,
  GenerationResult,
  StreamedGeneration,
} from '../contract'
import { isAbortError, isClosed, untilAborted } from '../run'
import type { GenerationFlowOptions } from './createGenerationFlow'

/** A cancel is heard at once, even if the provider isn't. */
export function askProvider(
  input: GenerationInput,
  { generate, middlewares = [], debug, dryRun, abortSignal }: GenerationFlowOptions,
  blockIds?: readonly BlockId[],
): Promise<GenerationResult> {
  return untilAborted(generate(input, { blockIds, middlewares, debug, dryRun, abortSignal }), abortSignal)
}

/** How a run ends in which something was thrown. */
export function brokenOff(error: unknown, { abortSignal, trelvo }: GenerationFlowOptions): GenerationResult {
  const message = messageOf(error)
  return abortSignal.aborted || isAbortError(error) || isClosed(trelvo.engine)
    ? { status: 'aborted', message }
    : { status: 'error', message, error }
}

/** Only what is whole can become an asset. */
export function refuseStream(result: FinishedGeneration | StreamedGeneration): GenerationOutput {
  if (result.type === 'sync') return result.output
  // Nobody will read it.
  result.output.return(undefined).catch(() => {})
  throw new Error('Async generation is not supported in this context yet.')
}
