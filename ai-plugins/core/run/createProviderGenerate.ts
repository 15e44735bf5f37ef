/*
 * Asks a provider through its middlewares and sorts every ending into success, error or aborted. A
 * finished output is disposed of at once, a streamed one when its reading ends, and whatever is
 * thrown lands in the `catch`. Except for a signal that had fired beforehand, answers carry
 * `middlewareOptions`, from which `handleGenerationError` learns whether to stay silent.
 */
import { messageOf } from 'basics/words'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type Generate,
  type GenerationProvider,
  type GenerationResult,
  type MiddlewareOptions,
  type StreamedOutput,
  userCancelReason,
} from '../contract'
import { type ComposedRun, composeMiddlewares } from './composeMiddlewares'
import { dryRunMiddleware } from './dry-run/dryRunMiddleware'
import { isClosed } from './isClosed'
import { loggingMiddleware } from './loggingMiddleware'
import { isAbortError, isAsyncIterable } from './outcomes'

interface GenerateContext {
  readonly provider: GenerationProvider
  readonly trelvo: EditorObject
  readonly engine: TrelvoEngine
}

/** The one way in which a provider is asked. What it gives tells how the run ended, and never throws. */
export function createProviderGenerate({ provider, trelvo, engine }: GenerateContext): Generate {
  const { kind, output } = provider
  return async (input, { blockIds, middlewares = [], debug = false, dryRun = false, abortSignal } = {}) => {
    if (abortSignal?.aborted) return { status: 'aborted' }
    let isPrevented = false
    const middlewareOptions: MiddlewareOptions = {
      blockIds,
      abortSignal,
      engine,
      trelvo,
      preventDefault: () => {
        isPrevented = true
      },
      defaultPrevented: () => isPrevented,
    }
    /** The person has cancelled, or closed the editor. */
    const isUnwanted = () => !!abortSignal?.aborted || isClosed(engine)
    // The order matters. Logging sees the input as the outer middlewares have changed it, and also
    // logs made-up answers. The dry run comes last because it doesn't call `next`, and so replaces
    // nothing but the provider.
    const run = composeMiddlewares([
      ...(output.middleware ?? []),
      ...middlewares,
      loggingMiddleware({ enable: debug }),
      dryRunMiddleware({ enable: dryRun, kind }),
    ])
    try {
      const composed = await run((input, options) => output.generate(input, options))(input, middlewareOptions)
      // `isUnwanted` is asked only after the answer has come, since a cancel may arrive while the
      // provider works.
      return { ...(await resultOf(composed, isUnwanted())), middlewareOptions }
    } catch (error) {
      // A cancel may show as an `AbortError`, as the bare reason, or as some other error thrown
      // after the signal fired.
      const message = messageOf(error)
      // Whatever breaks off because of that is no failure.
      return isUnwanted() || isAbortError(error) || error === userCancelReason
        ? { status: 'aborted', message, middlewareOptions }
        : { status: 'error', message, error, middlewareOptions }
    }
  }
}

async function resultOf({ result, dispose }: ComposedRun, isUnwanted: boolean): Promise<GenerationResult> {
  if (isUnwanted) {
    // Nobody will read this stream, so it is told to end before the disposers run.
    if (isAsyncIterable(result)) await result.return(undefined)
    await dispose()
    return { status: 'aborted' }
  }
  // No disposing here: the stream may still need what the middlewares have opened.
  if (isAsyncIterable(result)) return { status: 'success', type: 'async', output: endingWith(result, dispose) }
  await dispose()
  // An error that is returned counts like one that is thrown.
  if (result instanceof Error) return { status: 'error', message: result.message, error: result }
  if (!result) return { status: 'error', message: 'No output generated' }
  return { status: 'success', type: 'sync', output: result }
}

/** A streamed run is over when its text has been read, or is wanted no more. */
async function* endingWith(stream: StreamedOutput, end: () => Promise<void>): StreamedOutput {
  try {
    // `yield*` passes on the items and the final value. Once reading has begun, `finally` runs
    // after the end, a failure or an early leave.
    return yield* stream
  } finally {
    await end()
  }
}
