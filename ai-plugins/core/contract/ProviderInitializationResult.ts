import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import type { GenerationProvider } from './GenerationProvider'
import type { Generate } from './GenerationRun'
import type { CustomPanel, SchemaPanel } from './InputPanel'
import type { PluginConfiguration, ProviderConfiguration } from './PluginConfiguration'

export type PanelRenderFunction = (context: BuilderRenderContext) => void

/** Ids of a source of past results and of its entry in the asset library. */
export interface GenerationHistory {
  readonly assetSourceId?: string
  readonly assetLibraryEntryId?: string
}

/** A provider that is ready in an editor. */
export interface ProviderInitializationResult {
  readonly provider: GenerationProvider
  readonly panel?: { readonly builderRenderFunction?: PanelRenderFunction }
  readonly history?: GenerationHistory
  readonly generate: Generate
}

/** What a provider's panel is made from. */
export interface ProviderPanelContext<Panel = CustomPanel | SchemaPanel | undefined> {
  readonly provider: GenerationProvider
  readonly panelInput: Panel
  readonly options: ProviderPanelOptions
  readonly config: PluginConfiguration & { readonly provider: GenerationProvider }
  readonly providerConfig?: ProviderConfiguration
}

export interface ProviderPanelOptions {
  readonly trelvo: EditorObject
  readonly engine: TrelvoEngine
  readonly historyAssetSourceId?: string
  readonly historyAssetLibraryEntryId?: string
}
