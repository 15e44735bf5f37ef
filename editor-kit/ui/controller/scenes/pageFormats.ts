/*
 * Chooses the page format of a new design. The search gathers presets from asset sources, picks
 * one and turns it into a PageFormat, or gives undefined, for which the built-in formats are the
 * fallback.
 */
import type { AssetResult } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit, SceneMode } from 'editor-kit/module'
import { isLegacyVideoMode, usesLegacySceneModeChecks } from 'editor-kit/ui/design-rules'
import type { EngineFacade, PageFormat } from 'editor-kit/ui/editor-context'

const designPage: PageFormat = {
  id: 'din-a6',
  preset: { width: 148, height: 105, unit: 'Millimeter', fixedOrientation: false },
}
const videoPage: PageFormat = {
  id: 'full-hd',
  preset: { width: 1920, height: 1080, unit: 'Pixel', fixedOrientation: false },
}

/** The format of new designs where no source has one. */
export function builtInPageFormat(
  { configuration }: Pick<EngineFacade, 'configuration'>,
  mode: SceneMode | null,
): PageFormat {
  return isLegacyVideoMode(mode, usesLegacySceneModeChecks(configuration.featureFlags)) ? videoPage : designPage
}

/** The first preset that is marked as the default, else the first one. Sources that the engine doesn't know are passed over. */
export async function findDefaultPageFormat(
  { asset }: Pick<TrelvoEngine, 'asset'>,
  sourceIds: readonly string[],
): Promise<PageFormat | undefined> {
  const known = asset.findAllSources()
  // Promise.all keeps the order of sourceIds, so the first preset is that of the earliest listed
  // source with any, however fast the others answer. Each source is asked once, for up to 9999
  // assets.
  const found = await Promise.all(
    sourceIds.filter((id) => known.includes(id)).map((id) => asset.findAssets(id, { page: 0, perPage: 9999 })),
  )
  const presets = found.flatMap(({ assets }) => assets)
  return toPageFormat(presets.find(({ meta }) => isTrue(meta?.default)) ?? presets[0])
}

function toPageFormat(preset: AssetResult['assets'][number] | undefined): PageFormat | undefined {
  const size = preset?.payload?.transformPreset
  // Covers a missing preset as well as one without a fixed size.
  if (size?.type !== 'FixedSize') return undefined
  return {
    id: preset?.id,
    preset: {
      width: size.width,
      height: size.height,
      unit: size.designUnit as DesignUnit,
      fixedOrientation: isTrue(preset?.meta?.fixedOrientation),
    },
  }
}

/**
 * Takes both true and the text 'true'. A missing value becomes 'undefined' and counts as false.
 */
const isTrue = (value: unknown) => String(value) === 'true'
