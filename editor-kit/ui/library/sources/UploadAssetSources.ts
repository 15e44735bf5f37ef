/*
 * Chooses upload sources from the usual ones and the given options, adds to the engine those whose
 * ids it doesn't have yet, and leaves it to the base class to show them in library entries and
 * remove them on reset. The mapping from source to entries is filled first, as the base class asks
 * for it both when showing and when removing.
 */
import { defaultUploadSources } from 'editor-kit/ui/files'
import { AssetSourcePlugin, type LibraryEntryMapping, type PluginContext } from './AssetSourcePlugin'

interface UploadSource {
  readonly id: string
  readonly mimeTypes?: readonly string[]
  readonly assetLibraryEntries?: string | readonly string[]
}

interface UploadSourceOptions {
  /** Ids choose among the usual sources; records change one of them, or add another. */
  readonly include?: readonly (string | UploadSource)[]
  readonly assetLibraryEntries?: LibraryEntryMapping
}

function chooseSources(include: NonNullable<UploadSourceOptions['include']>): readonly UploadSource[] {
  // Records don't count here, so a list of records alone keeps every usual source.
  const ids = include.filter((item) => typeof item === 'string')
  const usual = defaultUploadSources
    .filter(({ id }) => ids.length === 0 || ids.includes(id))
    .map(({ entries, ...source }): UploadSource => ({ ...source, assetLibraryEntries: entries }))
  const chosen = new Map(usual.map((source) => [source.id, source]))
  // Fields of the record win over the usual ones. With include ['a', { id: 'b' }] just 'a' is kept
  // from the usual sources, so 'b' has only what its record says.
  for (const item of include) if (typeof item !== 'string') chosen.set(item.id, { ...chosen.get(item.id), ...item })
  return [...chosen.values()]
}

/** Makes the sources that a person's own files go to. */
export class UploadAssetSources extends AssetSourcePlugin {
  readonly name = 'trelvo-upload-asset-sources'
  readonly addedLibraryEntryMappings = new Map<string, readonly string[]>()

  constructor(readonly config: UploadSourceOptions = {}) {
    super()
  }

  getAssetLibraryEntries(sourceId: string): readonly string[] {
    return this.addedLibraryEntryMappings.get(sourceId) ?? []
  }

  async initialize(context: PluginContext): Promise<void> {
    const { asset } = context.engine
    const present = asset.findAllSources()
    const added = chooseSources(this.config.include ?? []).filter(({ id }) => !present.includes(id))
    for (const { id, mimeTypes, assetLibraryEntries = [] } of added) {
      asset.addLocalSource(id, mimeTypes)
      this.addedLibraryEntryMappings.set(id, [this.config.assetLibraryEntries?.[id] ?? assetLibraryEntries].flat())
    }
    this.keepUntilReset(
      context,
      added.map(({ id }) => id),
    )
  }

  override cleanup(context: PluginContext): void {
    // Comes first, since it looks up in the mapping which entries the sources must leave.
    super.cleanup(context)
    this.addedLibraryEntryMappings.clear()
  }
}
