/*
 * Combines the controls that a provider draws itself with the shared generate section. On each
 * drawing the provider's `render` hands back two getters, which are passed on uncalled, so that
 * the section decides when to read the input.
 */
import {
  type CustomPanel,
  type Generate,
  generatingStateKey,
  type PanelRenderFunction,
  type ProviderPanelContext,
} from '../contract'
import { renderGenerateSection } from '../flows'

/** Draws the provider's own controls, and what every panel ends with. */
export function createCustomPanel(
  { provider, panelInput, options, config }: ProviderPanelContext<CustomPanel>,
  generate: Generate,
): PanelRenderFunction {
  if (config.debug) console.log(`Provider: ${provider.id} (custom)`)
  // The history is shown unless the provider turns it off.
  const { includeHistoryLibrary = true, userFlow } = panelInput
  return (context) => {
    // Counts as false until a run has set this provider's key.
    const isGenerating = context.experimental.global(generatingStateKey(provider.id), false).value
    const { getInput, getBlockInput } = panelInput.render(context, { trelvo: options.trelvo, isGenerating })
    renderGenerateSection(
      context,
      provider,
      generate,
      getInput,
      getBlockInput,
      { ...options, includeHistoryLibrary, createPlaceholderBlock: userFlow === 'placeholder' },
      config,
    )
  }
}
