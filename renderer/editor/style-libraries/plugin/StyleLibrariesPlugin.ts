/*
 * Fills an engine's local asset sources with a style's colours, typefaces, text presets and
 * pictures, and steps in when an asset is applied so that the result takes on that style.
 * `initialize` has to run first, since it registers the sources and both middlewares, and `set`
 * rejects without an engine. `set` prepares the files, swaps the contents of the sources and
 * replaces `look`, which the middlewares read at the moment something is applied. Calls of `set`
 * run one after another, and a newer one makes those before it give up.
 */
import type { EnginePlugin, TrelvoEngine } from 'editor-kit'
import type { AssetDefinition, BlockId, ResultAsset, Typeface, Vec2 } from 'editor-kit/module'
import { isTextBlock } from 'editor-kit/ui/design-rules'
import type { StyleLibraries, TextPresetAsset, TypefaceAsset } from '../assets/StyleLibraries'
import { PageLook, selectedTexts } from './PageLook'
import { presetForKitText } from './presetForKitText'
import { type FileEnvironment, SharedFiles } from './SharedFiles'
import { type StyleSource, styleSources } from './sources'

export interface StyleLibrariesEnvironment extends FileEnvironment {
  /**
   * Asked when a picture's asset lacks its width or height. Null leaves the asset without a
   * measured size.
   */
  size?(blob: Blob): Promise<{ readonly width: number; readonly height: number } | null>
  /** Once the engine has laid out what changed. */
  settle?(): Promise<void>
  /** A picture of a text preset. */
  thumbnail?(preset: TextPresetAsset, typefaces: readonly Typeface[]): Promise<string | undefined>
}

type StyleCounts = Readonly<Record<StyleSource, number>>

type Contents = Readonly<Record<StyleSource, readonly AssetDefinition[]>>

const name = 'zv.zelvan.brisel.style-libraries'
/**
 * Both the state before the first style and what `set(null)` fills in, so clearing takes the same
 * path as changing.
 */
const nothing: Contents = { colors: [], typeface: [], installedTypeface: [], text: [], image: [] }
const sourceEntries = Object.entries(styleSources) as readonly (readonly [StyleSource, string])[]

/** Keeps an engine's sources filled with a style, and makes what is placed from them, and from the kit's, look like it. */
class StyleLibrariesPlugin implements EnginePlugin {
  readonly name = name
  readonly version = '1.0.0'
  private engine: TrelvoEngine | undefined
  private disposed = false
  /**
   * Counts the calls of `set`. A run whose number is no longer the current one is outdated.
   */
  private generation = 0
  /**
   * The tail of the queue: each `set` starts once this has settled.
   */
  private latest: Promise<unknown> = Promise.resolve()
  /**
   * What the sources hold now. `fill` needs it to know which ids to remove, and `suit` searches
   * its presets for kit texts.
   */
  private contents = nothing
  private look: PageLook | undefined
  private readonly files: SharedFiles
  private cleanup: readonly (() => void)[] = []

  constructor(private readonly environment: StyleLibrariesEnvironment) {
    this.files = new SharedFiles(environment)
  }

  initialize({ engine }: { readonly engine: TrelvoEngine }): void {
    this.engine = engine
    const { asset } = engine
    for (const [, id] of sourceEntries) asset.addLocalSource(id)
    this.cleanup = [
      asset.registerApplyMiddleware(async (sourceId, given, next, { placement }) => {
        const isStyleText = sourceId === styleSources.text
        // Whoever drops a text somewhere wants it there, and not in what is selected.
        const texts = isStyleText && !placement?.center ? selectedTexts(engine) : []
        // The selected texts are changed in turn, and `next` is not called, so no new block is
        // placed. The first of them stands as the result.
        for (const text of texts) await this.look?.restyle(text, given)
        if (texts.length) return texts[0]
        const added = await next(sourceId, await this.loadable(sourceId, given))
        // The last argument is an object even when its `center` is undefined. That is how `suit`
        // tells a new block from one that was there already.
        if (added !== undefined) await this.suit(sourceId, given, added, { center: placement?.center })
        return added
      }),
      asset.registerApplyToBlockMiddleware(async (sourceId, given, block, next) => {
        // A preset on an existing text is handled by `look` alone. Other combinations take the
        // engine's own way first and are suited afterwards.
        if (sourceId === styleSources.text && this.look && isTextBlock(engine, block))
          return this.look.restyle(block, given)
        await next(sourceId, await this.loadable(sourceId, given), block)
        await this.suit(sourceId, given, block)
      }),
    ]
  }

  /** Shows another style, or none. Answers what it has brought; null when a newer one was asked for meanwhile. */
  set(libraries: StyleLibraries | null): Promise<StyleCounts | null> {
    const { engine } = this
    if (!engine) return Promise.reject(new Error(`${name} is not added to an engine.`))
    if (this.disposed) return Promise.resolve(null)
    // If a second call comes while the first still prepares, the number goes from 1 to 2. The
    // first then finds that 1 is not 2 and answers null, with the sources untouched.
    const generation = ++this.generation
    const isOutdated = () => this.disposed || generation !== this.generation
    // The failure of an earlier run is swallowed here so that it can't block this one. Whoever
    // started that run still gets its rejection from the promise returned to them.
    const run = this.latest
      .catch(() => {})
      .then(async () => {
        if (isOutdated()) return null
        const contents = libraries ? await this.prepare(libraries) : nothing
        // Asked again because reading the files takes time, in which a newer style or `dispose`
        // may have come.
        if (isOutdated()) return null
        this.fill(engine, contents)
        // No await lies between filling the sources and this line, so a middleware that resumes
        // later finds contents and look of the same style.
        this.look = libraries ? new PageLook(engine, libraries.schemes) : undefined
        // Counts what was put into the sources, which can be less than the style listed, as
        // unreadable typefaces and their presets drop out.
        return Object.fromEntries(sourceEntries.map(([key]) => [key, contents[key].length])) as StyleCounts
      })
    this.latest = run
    return run
  }

  dispose(): void {
    // Set before the rest, so that a `set` still under way stops at its next check and does not
    // fill the sources.
    this.disposed = true
    for (const end of this.cleanup) end()
    this.files.dispose()
  }

  private fill({ asset }: TrelvoEngine, contents: Contents): void {
    for (const [key, id] of sourceEntries) {
      // The former assets go first. An id that both styles use would otherwise be removed right
      // after it was added.
      for (const former of this.contents[key]) asset.removeAssetFromSource(id, former.id)
      for (const next of contents[key]) asset.addAssetToSource(id, next)
      asset.assetSourceContentsChanged(id)
    }
    this.contents = contents
  }

  /** The style with files that the engine can load. What can't be read is left out. */
  private async prepare({ colors, typefaces, installedTypefaces, text, images }: StyleLibraries): Promise<Contents> {
    // Holds promises, not results, so fonts that ask for the same address at the same time share
    // one read. A failed read counts as null.
    const read = new Map<string, Promise<string | null>>()
    const urlOf = (address: string) => {
      const url =
        read.get(address) ??
        this.files.load(address).then(
          (file) => file.url,
          () => null,
        )
      read.set(address, url)
      return url
    }
    const loaded = async (assets: readonly TypefaceAsset[]) => {
      const all = await Promise.all(
        assets.map(async (asset) => {
          const { name, fonts } = asset.payload.typeface
          const withUrls = await Promise.all(fonts.map(async (font) => ({ ...font, uri: await urlOf(font.uri) })))
          const readable = withUrls.filter((font): font is Typeface['fonts'][number] => font.uri !== null)
          return { ...asset, payload: { typeface: { name, fonts: readable } } }
        }),
      )
      // A typeface without one readable font is dropped whole, and with it the presets that name
      // it.
      return all.filter(({ payload }) => payload.typeface.fonts.length > 0)
    }
    const [typeface, installedTypeface] = await Promise.all([loaded(typefaces), loaded(installedTypefaces)])
    // The style's own typefaces stand before the installed ones, so `find` prefers them when a
    // name occurs in both.
    const known = [...typeface, ...installedTypeface].map(({ payload }) => payload.typeface)
    const presets = text.flatMap((preset) => {
      const { family } = preset.payload.stylePreset.typeface
      const typeface = known.find(({ name }) => name === family)
      // The editor may have another typeface of this name.
      return typeface ? [{ ...preset, payload: { ...preset.payload, typeface } }] : []
    })
    // Comes after the typefaces because the thumbnail is drawn with their loaded addresses.
    // Without a picture the preset stays as it is.
    const pictured = presets.map(async (preset) => {
      const thumbUri = await this.environment.thumbnail?.(preset, known)
      return thumbUri ? { ...preset, meta: { ...preset.meta, thumbUri } } : preset
    })
    return { colors, typeface, installedTypeface, text: await Promise.all(pictured), image: images }
  }

  /** Pictures are read only when somebody wants them. The colour behind their card is none of the design's. */
  private async loadable(sourceId: string, asset: ResultAsset): Promise<ResultAsset> {
    if (sourceId !== styleSources.image || !asset.meta?.uri) return asset
    const { background: _, ...meta } = asset.meta
    const { url, blob } = await this.files.load(asset.meta.uri)
    // A picture with a width of 800 and no height is measured, and the result replaces both
    // values. Spreading null or undefined below adds nothing.
    const size = meta.width && meta.height ? null : await this.environment.size?.(blob)
    return { ...asset, meta: { ...meta, ...size, uri: url, thumbUri: url } }
  }

  /** `placed` tells of a new block, and where it was wanted. */
  private async suit(
    sourceId: string,
    asset: ResultAsset,
    block: BlockId,
    placed?: { readonly center: Vec2 | null | undefined },
  ): Promise<void> {
    const { engine, look } = this
    if (!engine || !look) return
    // Shapes are coloured and left where they are. Centring further down is for texts.
    if (sourceId === 'zv.zelvan.vector.shape') return look.colorShapes(block)
    if (!isTextBlock(engine, block)) return
    const isKitText = sourceId === 'zv.zelvan.text'
    // A kit text for which the style has a counterpart becomes that preset. Without one it falls
    // through to the plain colouring below.
    const preset = isKitText ? presetForKitText(this.contents.text, asset.id) : undefined
    if (preset) await look.restyle(block, preset)
    else if (sourceId === styleSources.text) look.suitNewText(block, asset)
    else if (isKitText || sourceId === 'zv.zelvan.text.styles' || sourceId === 'zv.zelvan.text.curves')
      return look.colorPlainText(block)
    else return
    if (!placed) return
    // Restyling can change how large the text is, so its centre can be set once the new layout is
    // there. The plugin may have been disposed during the wait, hence the check that follows.
    await this.environment.settle?.()
    if (!this.disposed) look.center(block, placed.center)
  }
}

export const createStyleLibrariesPlugin = (environment: StyleLibrariesEnvironment): StyleLibrariesPlugin =>
  new StyleLibrariesPlugin(environment)
