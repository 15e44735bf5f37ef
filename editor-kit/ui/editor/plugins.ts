import type { TrelvoEngine } from 'editor-kit/engine'
import type { TrelvoEditorSDK } from './TrelvoEditorSDK'

/** Adds something of its own to an editor. */
export interface EditorPlugin {
  readonly name?: string
  readonly version?: string
  initialize?(context: { readonly trelvo: TrelvoEditorSDK; readonly engine: TrelvoEngine }): unknown
}

/** The former kind of plugin, for which nobody waits. */
export interface LegacyEditorPlugin {
  initialize?(engine: Pick<TrelvoEngine, 'asset' | 'block' | 'scene' | 'editor' | 'event' | 'variable'>): unknown
  initializeUserInterface?(context: { readonly trelvo: TrelvoEditorSDK }): unknown
}
