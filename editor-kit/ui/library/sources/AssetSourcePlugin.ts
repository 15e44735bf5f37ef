import type { TrelvoEngine } from 'editor-kit/engine'
import { engineVersion } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'

export interface PluginContext {
  readonly engine: TrelvoEngine
  /** Missing where the plugin is added to an engine alone. */
  readonly trelvo?: EditorObject
}

/** By source, the entries that show it. */
export type LibraryEntryMapping = Readonly<Record<string, string | readonly string[]>>

/** Brings asset sources and shows them in the library's entries, until the editor is reset. */
export abstract class AssetSourcePlugin {
  abstract readonly name: string
  readonly version = engineVersion
  /** The sources that go again with a reset. */
  addedAssetSourceIds: readonly string[] = []

  abstract initialize(context: PluginContext): Promise<void>

  abstract getAssetLibraryEntries(sourceId: string): readonly string[]

  protected keepUntilReset(context: PluginContext, sourceIds: readonly string[]): void {
    this.addedAssetSourceIds = [...this.addedAssetSourceIds, ...sourceIds]
    context.trelvo?.onReset(() => this.cleanup(context))
    for (const id of sourceIds) this.changeEntries(context, id, (shown) => [...new Set([...shown, id])])
  }

  cleanup(context: PluginContext): void {
    for (const id of this.addedAssetSourceIds) {
      this.changeEntries(context, id, (shown) => shown.filter((source) => source !== id))
      removeSource(context, id)
    }
    this.addedAssetSourceIds = []
  }

  private changeEntries(
    { trelvo }: PluginContext,
    sourceId: string,
    change: (shown: readonly string[]) => readonly string[],
  ): void {
    if (!trelvo) return
    for (const entry of this.getAssetLibraryEntries(sourceId))
      trelvo.ui.updateAssetLibraryEntry(entry, { sourceIds: ({ currentIds }) => change(currentIds) })
  }
}

export function removeSource({ engine }: PluginContext, id: string): void {
  try {
    engine.asset.removeSource(id)
  } catch (error) {
    console.warn(`Unable to remove source with id: ${id}`, error)
  }
}
