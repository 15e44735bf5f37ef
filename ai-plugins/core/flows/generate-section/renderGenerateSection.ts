/*
 * Draws the button and the history from the provider, the options and the interface's global
 * state, and keeps no state itself. A click hands over to `runFromPanel`, and a cancel to
 * `ProviderRunState`, which writes the keys that the next render reads.
 */
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import {
  type Generate,
  type GenerationInput,
  type GenerationProvider,
  type GetBlockInput,
  generatingStateKey,
  type PluginConfiguration,
  type ProviderPanelOptions,
} from '../../contract'
import { ProviderRunState } from './ProviderRunState'
import { runFromPanel } from './runFromPanel'

export interface GenerateSectionOptions extends Omit<ProviderPanelOptions, 'engine'> {
  readonly includeHistoryLibrary?: boolean
  /** Ids of what must be given before anything can be generated. */
  readonly requiredInputs?: readonly string[]
  /** The result comes into the design. Otherwise it is only kept in the history. */
  readonly createPlaceholderBlock?: boolean
}

/** What every provider's panel ends with: the Generate button, and what was generated before. */
export function renderGenerateSection(
  { builder, experimental }: BuilderRenderContext,
  provider: GenerationProvider,
  generate: Generate,
  getInput: () => { readonly input: GenerationInput },
  getBlockInput: GetBlockInput,
  options: GenerateSectionOptions,
  config: PluginConfiguration,
): void {
  const { id } = provider
  const { abortable, generationHintText } = provider.output
  const { trelvo, includeHistoryLibrary = true, requiredInputs = [], historyAssetLibraryEntryId } = options
  // Kept by provider, not by panel, so a run shows in every panel of the same provider.
  const isGenerating = experimental.global(generatingStateKey(id), false).value
  // Read at each render for the check of required inputs. The click gets `getInput` itself and not
  // this value.
  const { input } = getInput()

  builder.Section(`${id}.generate.section`, {
    children() {
      builder.Button(`${id}.generate`, {
        label: ['zv.zelvan.plugin-ai-generation-web.generate', 'common.generate', `panel.${id}.generate`],
        color: 'accent',
        isLoading: isGenerating,
        isDisabled: requiredInputs.some((name) => isMissing(input[name])),
        onClick: () => runFromPanel({ provider, generate, getInput, getBlockInput, options, config }),
        ...(isGenerating &&
          abortable && {
            suffix: {
              icon: '@zelvan/Cross',
              color: 'danger',
              tooltip: [`panel.${id}.abort`, 'common.cancel'],
              // A fresh object can cancel the run, because what ends it is in the global state and
              // not in the object that began it.
              onClick: () => new ProviderRunState(trelvo.ui, id).askWhetherToCancel(),
            },
          }),
      })
      if (generationHintText) builder.Text(`${id}.generation-hint`, { content: generationHintText, align: 'center' })
    },
  })
  if (includeHistoryLibrary && historyAssetLibraryEntryId)
    builder.Library(`${id}.history.library`, { entries: [historyAssetLibraryEntryId] })
}

/**
 * Also 0 and false count as missing, so a required input with such a value keeps the button
 * disabled. `[]` is missing, `[0]` is not.
 */
const isMissing = (value: unknown) => !value || (Array.isArray(value) && value.length === 0)
