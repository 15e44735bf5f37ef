/*
 * Connects a style's libraries to an editor: a plugin holds the assets, and this code arranges the
 * collections, labels and picture entry around them. After each set, the plugin's counts decide
 * which of the style's sources stand first and whether there are pictures to show. A call that was
 * overtaken, or that ends after disposal, leaves the interface alone and answers false.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'
import type { StyleLibraries } from './assets/StyleLibraries'
import { createStyleLibrariesPlugin, type StyleLibrariesEnvironment } from './plugin/StyleLibrariesPlugin'
import { type StyleSource, styleSources } from './plugin/sources'
import { styleLibrariesEnvironment } from './plugin/styleLibrariesEnvironment'
import { putSourcesFirst } from './putSourcesFirst'

interface StyleLibrariesHandle {
  /** Null takes the style away. False when another one has come in between. */
  set(libraries: StyleLibraries | null): Promise<boolean>
  /** Whether the style has pictures. */
  images(): boolean
  dispose(): void
}

const styleImageLibraryEntry = (): AssetLibraryEntry => ({
  id: styleSources.image,
  sourceIds: [styleSources.image],
  showGroupOverview: true,
  previewLength: 3,
  gridColumns: 3,
  gridItemHeight: 'square',
  previewBackgroundType: 'contain',
  gridBackgroundType: 'contain',
  cardLabel: ({ label }) => label,
  cardLabelPosition: () => 'below',
  // Shows a picture on the ground it was made for, so that a light logo doesn't vanish on a light
  // card.
  cardStyle: ({ meta }) => (typeof meta?.background === 'string' ? { backgroundColor: meta.background } : {}),
})

/** Collections of the kit that begin with the style's own. */
const collections: Readonly<Record<string, readonly StyleSource[]>> = {
  'zv.zelvan.colors': ['colors'],
  'zv.zelvan.typefaces': ['typeface', 'installedTypeface'],
  'zv.zelvan.text': ['text'],
}

const groups = {
  colors: { light: 'Light', dark: 'Dark', more: 'More colors' },
  image: { logos: 'Logos', graphics: 'Graphics', images: 'Images' },
}

function labelsOf(name: string): Record<string, string> {
  // Every source goes by the style's name, except that installed typefaces also say where they
  // come from: "From this computer · Tide".
  const names = Object.entries(styleSources).map(([key, id]) => [
    `libraries.${id}.label`,
    key === 'installedTypeface' ? `From this computer · ${name}` : name,
  ])
  const ofGroups = (['colors', 'image'] as const).flatMap((key) =>
    Object.entries(groups[key]).map(([group, label]) => [`libraries.${styleSources[key]}.${group}.label`, label]),
  )
  return Object.fromEntries([...names, ...ofGroups])
}

/** Lets an editor's asset library offer a style before everything else. */
export function installStyleLibraries(
  trelvo: TrelvoEditorSDK,
  onImagesChanged: () => void,
  environment: StyleLibrariesEnvironment = styleLibrariesEnvironment,
): StyleLibrariesHandle {
  const plugin = createStyleLibrariesPlugin(environment)
  // The plugin needs the editor before its first set, so this can't wait.
  plugin.initialize(trelvo)
  trelvo.ui.addAssetLibraryEntry(styleImageLibraryEntry())
  let hasImages = false
  let disposed = false
  return {
    async set(libraries) {
      const counts = await plugin.set(libraries)
      // No counts means that a later call took over. Disposal is checked after the wait because it
      // may happen in the meantime.
      if (!counts || disposed) return false
      if (libraries) trelvo.i18n.setTranslations({ en: labelsOf(libraries.name) })
      for (const [entry, sources] of Object.entries(collections)) {
        const idsOf = (keys: readonly StyleSource[]) => keys.map((key) => styleSources[key])
        // Only sources that hold something are put first. With 2 typefaces of the style and 0
        // installed ones, the typeface collection gets the style's own source and no empty
        // section.
        putSourcesFirst(trelvo, entry, idsOf(sources.filter((key) => counts[key] > 0)), idsOf(sources))
      }
      const hadImages = hasImages
      hasImages = counts.image > 0
      // Reported only when pictures appear or disappear, not when one style with pictures follows
      // another.
      if (hasImages !== hadImages) onImagesChanged()
      return true
    },
    images: () => hasImages,
    dispose() {
      // Set first, so that a set still waiting on the plugin stops before it touches the editor.
      disposed = true
      plugin.dispose()
    },
  }
}
