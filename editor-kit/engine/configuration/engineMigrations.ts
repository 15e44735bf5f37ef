/*
 * Describes what becomes of outdated keys in an engine configuration. Removed keys only lead to a
 * warning, while preset typefaces also lead to one but still work, by being added as assets to a
 * local source of the running engine. Neither migration rewrites the configuration.
 */
import type { AssetAPI } from 'editor-kit/api'
import type { ConfigMigration } from './ConfigMigration'
import type { EngineOptions, PresetTypeface } from './EngineConfig'
import { makerAddresses } from './makerAddresses'

/** The part of the engine that the fallbacks write to. */
interface TypefaceTarget {
  readonly asset: Pick<AssetAPI, 'addLocalSource' | 'addAssetToSource'>
}

/**
 * Dots lead into nested objects, as `valueAt` reads them.
 */
const removedKeys = [
  'scene',
  'page',
  'assetSources',
  'variables',
  'initialSceneMode',
  'initialSceneString',
  'initialSceneURL',
  'initialImageURL',
  'presets.colorPalettes',
  'presets.images',
  'presets.pageFormats',
  'callbacks.log',
]

const RemovedKeysMigration = {
  warnKeys(config: EngineOptions): string | undefined {
    // Goes by truthiness, so a removed key set to false, 0 or an empty string brings no warning.
    // Several removed keys still give a single message.
    if (!removedKeys.some((path) => valueAt(config, path))) return undefined
    return `Your configuration contains keys that are no longer supported and will be ignored. Refer to ${makerAddresses.migrationTo1_13} for information about the removed keys.`
  },
}

/**
 * For `presets.images` it reads `presets` and then `images` from that. A missing step gives
 * undefined, which the optional chaining carries to the end instead of throwing.
 */
function valueAt(record: object, path: string): unknown {
  return path.split('.').reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], record)
}

const TypefacesPresetMigration = {
  APIFALLBACK_TYPEFACES_SOURCE_ID: 'apiFallbackTypefaces',

  warnKeys(config: EngineOptions): string | undefined {
    if (!config.presets?.typefaces) return undefined
    return 'The `presets.typefaces` configuration option is deprecated. Use the AssetAPI to add typefaces instead.'
  },

  applyFallback(config: EngineOptions, engine: TypefaceTarget): void {
    const typefaces = config.presets?.typefaces
    if (!typefaces) return
    // Read through `this`, so the method has to be called on its migration object, as
    // `applyMigrationFallbacks` does.
    const source = this.APIFALLBACK_TYPEFACES_SOURCE_ID
    try {
      // The source has to exist before assets go into it. An error ends the loop, and typefaces
      // added up to then are not taken back.
      engine.asset.addLocalSource(source)
      for (const [id, preset] of Object.entries(typefaces)) {
        engine.asset.addAssetToSource(source, { id, payload: { typeface: typefaceOf(preset) } })
      }
    } catch (error) {
      // Designs open without these typefaces too.
      console.error(error)
    }
  },
}

/**
 * A font of weight `bold` and style `italic` gets the subfamily `bold italic`.
 */
const typefaceOf = ({ family, fonts }: PresetTypeface) => ({
  name: family,
  fonts: fonts.map(({ fontURL, weight, style }) => ({ subFamily: `${weight} ${style}`, style, uri: fontURL, weight })),
})

export const engineMigrations: readonly ConfigMigration<EngineOptions, TypefaceTarget>[] = [
  RemovedKeysMigration,
  TypefacesPresetMigration,
]
