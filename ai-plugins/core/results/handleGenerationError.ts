/*
 * Settles who speaks of a failed run: a middleware that prevented the default, else the provider's
 * own notification, else a plain notice with the error's message.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { GenerationInput, GenerationProvider, MiddlewareOptions } from '../contract'
import { extractErrorMessage, unknownFailure } from './extractErrorMessage'
import { showErrorNotification } from './notifications'

interface FailedRun {
  readonly trelvo: EditorObject
  readonly provider: GenerationProvider
  /** None for a quick action. */
  readonly getInput?: () => { readonly input: GenerationInput }
  readonly middlewareOptions?: MiddlewareOptions
}

/** Tells the person that a run has failed, unless a middleware has done so. */
export function handleGenerationError(
  error: unknown,
  { trelvo, provider, getInput, middlewareOptions }: FailedRun,
): void {
  // Leaves before the console is written to, so a prevented failure isn't logged here either.
  if (middlewareOptions?.defaultPrevented()) return
  console.error('Generation failed:', error)
  const getContext = () => ({ input: getInput?.().input, error })
  if (showErrorNotification(trelvo, provider.output.notification, getContext)) return
  // An `Error` without words gives an empty text, which `||` replaces.
  trelvo.ui.showNotification({ type: 'error', message: extractErrorMessage(error) || unknownFailure })
}
