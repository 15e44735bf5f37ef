/*
 * Registers an asset source that answers with the colours of the current page's pictures, and adds
 * it to the library's colour entries. initialize() creates the palette, lets the source's queries
 * and groups read from it and then updates the entries; cleanup() takes this back and also runs
 * when the editor is reset. Without trelvo there are no entries to update and no reset to listen
 * to, so the caller has to run cleanup().
 */
import { engineVersion } from 'editor-kit/module'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'
import type { Translate } from 'editor-kit/ui/translations'
import { type PluginContext, removeSource } from '../AssetSourcePlugin'
import { ImageColorPalette } from './ImageColorPalette'
import { findImageColors, imageColors } from './imageColorAssets'
import { pagePictures } from './pagePictures'

/** Groups are named after their pictures. */
const title: AssetLibraryEntry['title'] = ({ group, sourceId }) => (sourceId === imageColors ? group : undefined)

/** Offers the colours of the page's pictures among the others. */
export class ImageColorsAssetSource {
  readonly name = 'trelvo-image-colors-asset-source'
  readonly version = engineVersion
  readonly assetLibraryEntries: readonly string[]
  addedSourceId: string | null = null
  palette: ImageColorPalette | null = null
  translate: Translate | undefined

  constructor({
    assetLibraryEntries = ['zv.zelvan.colors'],
  }: { readonly assetLibraryEntries?: readonly string[] } = {}) {
    this.assetLibraryEntries = assetLibraryEntries
  }

  async initialize(context: PluginContext): Promise<void> {
    const { engine, trelvo } = context
    this.translate = trelvo?.i18n.translate
    // An engine takes the source once; if it is there already, no second palette is made.
    if (!engine.asset.findAllSources().includes(imageColors)) {
      // The callbacks below hold this constant, since cleanup() sets the field to null.
      const palette = new ImageColorPalette(engine, this.translate)
      this.palette = palette
      engine.asset.addSource({
        id: imageColors,
        findAssets: async (query) => findImageColors(await palette.get(), query),
        getGroups: async () => (await palette.get()).map(({ group }) => group),
      })
    }
    this.addedSourceId = imageColors
    if (!trelvo) return
    trelvo.onReset(() => this.cleanup(context))
    for (const entry of this.assetLibraryEntries)
      trelvo.ui.updateAssetLibraryEntry(entry, {
        title,
        // Worked out from the page at the time of asking. Taking the id out first keeps it from
        // appearing twice and puts it last: a, imageColors, b becomes a, b, imageColors.
        sourceIds({ currentIds }) {
          const others = currentIds.filter((id) => id !== imageColors)
          const page = engine.scene.getCurrentPage()
          const hasPictures = page !== null && pagePictures(engine, page).length > 0
          return hasPictures ? [...others, imageColors] : others
        },
      })
    trelvo.ui.updateAssetLibraryEntry('zv.zelvan.colors.panel', { title })
  }

  cleanup(context: PluginContext): void {
    this.palette?.dispose()
    this.palette = null
    // Null before initialize() and after a cleanup, so a second call stops here.
    if (this.addedSourceId === null) return
    for (const entry of this.assetLibraryEntries)
      context.trelvo?.ui.updateAssetLibraryEntry(entry, {
        sourceIds: ({ currentIds }) => currentIds.filter((id) => id !== imageColors),
      })
    removeSource(context, this.addedSourceId)
    this.addedSourceId = null
  }
}
