/*
 * Runs one generation for a panel: it marks the provider as running, builds a flow from the
 * panel's options, waits for it and reports the outcome. One AbortController joins the two ends of
 * a cancellation, since the callback given to the run state aborts the same signal that the flow
 * receives. Failures can arrive as an error result or as a thrown error, and the run state is
 * ended in either case.
 */
import type { Generate, GenerationInput, GenerationProvider, GetBlockInput, PluginConfiguration } from '../../contract'
import { handleGenerationError, showSuccessNotification } from '../../results'
import { isAbortError } from '../../run'
import { createGenerationFlow } from '../createGenerationFlow'
import { ProviderRunState } from './ProviderRunState'
import type { GenerateSectionOptions } from './renderGenerateSection'

interface PanelRun {
  readonly provider: GenerationProvider
  readonly generate: Generate
  readonly getInput: () => { readonly input: GenerationInput }
  readonly getBlockInput: GetBlockInput
  readonly options: GenerateSectionOptions
  readonly config: PluginConfiguration
}

/** What the Generate button does. The person hears how it ended, unless they ended it. */
export async function runFromPanel({
  provider,
  generate,
  getInput,
  getBlockInput,
  options: { trelvo, historyAssetSourceId, createPlaceholderBlock },
  config: { debug, dryRun },
}: PanelRun): Promise<void> {
  const { kind, output } = provider
  const controller = new AbortController()
  const state = new ProviderRunState(trelvo.ui, provider.id)
  state.begin(() => {
    if (debug) console.log('Aborting generation')
    controller.abort()
  })
  try {
    const flow = createGenerationFlow({
      kind,
      generate,
      historyAssetSourceId,
      userFlow: createPlaceholderBlock ? 'placeholder' : 'generation-only',
      getBlockInput,
      abortSignal: controller.signal,
      trelvo,
      debug,
      dryRun,
    })
    const result = await flow(getInput().input)
    const { middlewareOptions } = result
    // An aborted result matches neither branch and stays silent. When a middleware has prevented
    // the default, the success notice is skipped too, while an error result still goes to the
    // handler together with its middlewareOptions.
    if (result.status === 'error')
      handleGenerationError(result.error ?? result.message, { trelvo, provider, getInput, middlewareOptions })
    else if (result.status === 'success' && result.type === 'sync' && !middlewareOptions?.defaultPrevented())
      showSuccessNotification(trelvo, output.notification, () => ({ ...getInput(), output: result.output }))
  } catch (error) {
    if (!isAbortError(error)) handleGenerationError(error, { trelvo, provider, getInput })
  } finally {
    state.end()
  }
}
