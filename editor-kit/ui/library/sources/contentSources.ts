/*
 * Defines plugins that load asset sources from content files and hook them into library entries.
 * One shared class finds the folder, loads the sources that the engine lacks and then hands ids to
 * the base class, which shows them and cleans up on reset. A factory turns a name and a table of
 * sources with their entries into a plugin class; the one for captions overrides the loading and
 * has a listener to release.
 */
import { CaptionPresetsAssetSource } from 'editor-kit/api'
import { AssetSourcePlugin, type LibraryEntryMapping, type PluginContext } from './AssetSourcePlugin'

interface ContentSourceOptions {
  /** Where the content files lie; by default with the editor's own files. */
  readonly baseURL?: string
  /** Patterns of the asset ids to take, with `*`. */
  readonly include?: readonly string[]
  /** Other entries than the usual ones. */
  readonly assetLibraryEntries?: LibraryEntryMapping
}

/** Brings sources whose assets are listed in a file. */
class ContentSources extends AssetSourcePlugin {
  constructor(
    readonly name: string,
    /** The sources with their usual entries. */
    private readonly sources: Readonly<Record<string, readonly string[]>>,
    readonly config: ContentSourceOptions = {},
  ) {
    super()
  }

  getAssetLibraryEntries(sourceId: string): readonly string[] {
    // An entry from the options replaces the usual ones for that source instead of joining them.
    // An id found in neither gives an empty list, so no entry is changed for it.
    return [this.config.assetLibraryEntries?.[sourceId] ?? this.sources[sourceId] ?? []].flat()
  }

  async initialize(context: PluginContext): Promise<void> {
    const folder = this.contentFolder(context)
    const ids = Object.keys(this.sources)
    const present = context.engine.asset.findAllSources()
    const missing = ids.filter((id) => !present.includes(id))
    // Loads side by side and waits for all, so that the library entries change only after the
    // loading is done.
    await Promise.all(missing.map((id) => this.load(context, folder, id)))
    // A source of one's own that was there before is taken over; of several, only those that this plugin brought.
    this.keepUntilReset(context, ids.length === 1 ? ids : missing)
  }

  protected async load({ engine }: PluginContext, folder: string, id: string): Promise<void> {
    const { include } = this.config
    await engine.asset.addLocalAssetSourceFromJSONURI(`${folder}${id}/content.json`, include && { matcher: include })
  }

  private contentFolder({ engine, trelvo }: PluginContext): string {
    // An empty string counts as unset and moves on to the next place: the options, then the
    // editor, then the engine's setting.
    const address = this.config.baseURL || trelvo?.getBaseURL() || engine.editor.getSetting('basePath')
    if (!address) throw new Error('Cannot determine baseURL')
    // Ends the folder in exactly one slash, as load puts the id right behind it: 'files' and
    // 'files//' both become 'files/'.
    return String(address).replace(/\/*$/, '/')
  }
}

/**
 * Fixes name and sources, so that whoever creates one of these plugins passes just the options.
 */
const contentSources = (
  name: string,
  sources: Readonly<Record<string, readonly string[]>>,
): (new (
  options?: ContentSourceOptions,
) => ContentSources) =>
  class extends ContentSources {
    constructor(options?: ContentSourceOptions) {
      super(`trelvo-${name}-asset-source`, sources, options)
    }
  }

const text = ['zv.zelvan.text']

export const BlurAssetSource = contentSources('blur', { 'zv.zelvan.blur': ['zv.zelvan.blur'] })
export const ColorPaletteAssetSource = contentSources('color-palette', {
  'zv.zelvan.color.palette': ['zv.zelvan.colors'],
})
export const CropPresetsAssetSource = contentSources('crop-presets', {
  'zv.zelvan.crop.presets': ['zv.zelvan.cropPresets'],
})
export const EffectsAssetSource = contentSources('effects', { 'zv.zelvan.effect': ['zv.zelvan.effect'] })
export const FiltersAssetSource = contentSources('filters', { 'zv.zelvan.filter': ['zv.zelvan.filter'] })
export const PagePresetsAssetSource = contentSources('page-presets', {
  'zv.zelvan.page.presets': ['zv.zelvan.pagePresets'],
})
export const StickerAssetSource = contentSources('sticker', { 'zv.zelvan.sticker': ['zv.zelvan.sticker'] })
export const TextAssetSource = contentSources('text', {
  'zv.zelvan.text': text,
  'zv.zelvan.text.styles': text,
  'zv.zelvan.text.curves': text,
})
export const TextComponentAssetSource = contentSources('text-component', { 'zv.zelvan.text.components': text })
export const TypefaceAssetSource = contentSources('typeface', { 'zv.zelvan.typeface': ['zv.zelvan.typefaces'] })
export const VectorShapeAssetSource = contentSources('vectorshape', {
  'zv.zelvan.vector.shape': ['zv.zelvan.vector.shape', 'zv.zelvan.shape.replace'],
})

/** Styles for the captions of a film. */
export class CaptionStylesAssetSource extends ContentSources {
  /**
   * Does nothing until load has run, as cleanup may come without it when the source was there
   * before.
   */
  private stopFollowing: () => void = () => {}

  /**
   * Takes no include, since the loading below has no use for patterns.
   */
  constructor(options?: Omit<ContentSourceOptions, 'include'>) {
    super(
      'trelvo-caption-presets-asset-source',
      { 'zv.zelvan.caption.presets': ['zv.zelvan.library.captionPresets'] },
      options,
    )
  }

  protected override async load({ engine }: PluginContext, folder: string, id: string): Promise<void> {
    await CaptionPresetsAssetSource.create(engine, folder, undefined, id)
    // An undo may bring back another style.
    this.stopFollowing = engine.editor.onHistoryUpdated(() => engine.asset.assetSourceContentsChanged(id))
  }

  override cleanup(context: PluginContext): void {
    // Stopped before the source is removed, so that no later undo announces changes of a source
    // that is gone.
    this.stopFollowing()
    super.cleanup(context)
  }
}
