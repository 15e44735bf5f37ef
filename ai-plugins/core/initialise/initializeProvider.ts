/*
 * Takes one provider through its setup in a fixed order: its own initialisation, the switches of
 * its quick actions, its history, the function that runs it and the panel that calls this
 * function. The outcome goes into the provider registry and back to the caller as the same object.
 * A failure in any awaited step rejects the whole call before anything is registered.
 */
import { pluginIconSet } from 'editor-kit/ui/design-system'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  type GenerationProvider,
  type PluginConfiguration,
  type ProviderInitializationResult,
  type ProviderPanelContext,
  quickActionFeatureId,
} from '../contract'
import { addHistoryLibraryEntry, createHistoryAssetSource } from '../history'
import { createProviderPanel } from '../panels/createProviderPanel'
import { ActionRegistry, ProviderRegistry } from '../registries'
import { createProviderGenerate } from '../run'
import { addIconSetOnce } from './addIconSetOnce'

const iconSetId = '@zelvan/plugin-ai-generation'

/** Makes a provider ready for an editor: its history, its panel, and the way to ask it. */
export async function initializeProvider(
  provider: GenerationProvider,
  { trelvo }: { readonly trelvo: EditorObject },
  config: PluginConfiguration,
): Promise<ProviderInitializationResult> {
  const { engine } = trelvo
  // Awaited first, so that whatever the provider prepares is there before its history and panel
  // are made.
  await provider.initialize?.({ trelvo, engine })
  enableUnregisteredQuickActions(provider, trelvo)

  // If this gives no id, the `&&` below skips the library entry as well, and the panel gets
  // neither.
  const assetSourceId = createHistoryAssetSource(provider, engine)
  const history = {
    assetSourceId,
    assetLibraryEntryId: assetSourceId && addHistoryLibraryEntry(trelvo, `${provider.id}.history`, assetSourceId),
  }
  const generate = createProviderGenerate({ provider, trelvo, engine })
  const context: ProviderPanelContext = {
    provider,
    panelInput: provider.input?.panel,
    options: {
      trelvo,
      engine,
      historyAssetSourceId: history.assetSourceId,
      historyAssetLibraryEntryId: history.assetLibraryEntryId,
    },
    config: { ...config, provider },
    providerConfig: provider.configuration,
  }
  // The render function is undefined for a provider that declares no panel input, while the
  // `panel` object itself is there in either case.
  const panel = { builderRenderFunction: await createProviderPanel(context, generate) }
  addIconSetOnce(trelvo, iconSetId, pluginIconSet(iconSetId))

  const result = { provider, panel, history, generate }
  // Registered last, so that whoever finds the provider in the registry also finds its panel,
  // history and `generate`.
  ProviderRegistry.of(trelvo).register(result)
  return result
}

/** Quick actions that are registered switch their own features on. */
function enableUnregisteredQuickActions({ input, kind }: GenerationProvider, trelvo: EditorObject): void {
  // Only the keys of `supported` count here. For `zv.zelvan.editImage` without a registered quick
  // action, the feature of that id for the provider's kind is switched on.
  for (const id of Object.keys(input?.quickActions?.supported ?? {}))
    if (ActionRegistry.of(trelvo).getBy({ type: 'quick', id }).length === 0)
      trelvo.feature.set(quickActionFeatureId(kind, id), true)
}
