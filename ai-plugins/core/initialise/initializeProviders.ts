import type { EditorObject } from 'editor-kit/ui/editor-context'
import type {
  GenerationHistory,
  GenerationKind,
  GenerationProvider,
  PanelRenderFunction,
  PluginConfiguration,
  ProviderInitializationResult,
} from '../contract'
import { addHistoryLibraryEntry, createAggregatedHistorySource } from '../history'
import { mergeTranslations } from '../registries'
import { createInputTypePanel } from './createInputTypePanel'
import { createProviderSelectPanel } from './createProviderSelectPanel'
import { initializeProvider } from './initializeProvider'
import { sharedTranslations } from './texts'

/** Providers that take the same input, or those that start from a text and those that start from a picture. */
type ProviderCollection =
  | readonly GenerationProvider[]
  | { readonly fromText: readonly GenerationProvider[]; readonly fromImage: readonly GenerationProvider[] }

interface InitializationOptions {
  readonly trelvo: EditorObject
  /** Tells the panels of a kind apart that has several, such as `speech` and `sound`. */
  readonly slot?: string
}

interface KindInitializationResult {
  readonly panel: { readonly builderRenderFunction: PanelRenderFunction }
  readonly history: GenerationHistory
  readonly providerInitializationResults: readonly ProviderInitializationResult[]
}

/** Makes the providers of a plugin ready, with one panel and one history for them all. */
export async function initializeProviders(
  kind: GenerationKind,
  providers: ProviderCollection,
  { trelvo, slot }: InitializationOptions,
  config: PluginConfiguration,
): Promise<KindInitializationResult> {
  mergeTranslations(trelvo, { en: sharedTranslations })
  const initializeAll = (list: readonly GenerationProvider[]) =>
    Promise.all(list.map((provider) => initializeProvider(provider, { trelvo }, config)))
  const initialize = async (): Promise<Pick<KindInitializationResult, 'panel' | 'providerInitializationResults'>> => {
    if (isList(providers)) {
      const results = await initializeAll(providers)
      const builderRenderFunction = createProviderSelectPanel({ kind, slot, results, trelvo })
      return { panel: { builderRenderFunction }, providerInitializationResults: results }
    }
    const fromText = await initializeAll(providers.fromText)
    const fromImage = await initializeAll(providers.fromImage)
    const builderRenderFunction = createInputTypePanel({ kind, results: { fromText, fromImage }, trelvo })
    return { panel: { builderRenderFunction }, providerInitializationResults: [...fromText, ...fromImage] }
  }

  if (config.debug) console.groupCollapsed(`Initializing ${kind} generation providers`)
  const initialized = await initialize().finally(() => config.debug && console.groupEnd())
  const assetSourceIds = initialized.providerInitializationResults.flatMap(
    ({ history }) => history?.assetSourceId ?? [],
  )
  const assetSourceId = createAggregatedHistorySource({ kind, trelvo, assetSourceIds })
  const assetLibraryEntryId = addHistoryLibraryEntry(trelvo, assetSourceId, assetSourceId)
  // It shows what other sources hold, and can't take anything from them.
  trelvo.ui.updateAssetLibraryEntry(assetLibraryEntryId, { canRemove: false })
  return { ...initialized, history: { assetSourceId, assetLibraryEntryId } }
}

const isList = (providers: ProviderCollection): providers is readonly GenerationProvider[] => Array.isArray(providers)
