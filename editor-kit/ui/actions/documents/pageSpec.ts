/*
 * Turns the ways of describing a page into one format with an optional color. The keys of the
 * description decide which way applies: a full size first, then a source with an asset id, then a
 * payload. The first match is final, so a preset that turns out unusable throws instead of trying
 * the next way.
 */
import type { Color } from 'editor-kit/api'
import type { AssetPayload, DesignUnit, ResultAsset } from 'editor-kit/module'
import type { EngineFacade, PageFormat } from 'editor-kit/ui/editor-context'

interface Colored {
  /** The page's; presets have none. */
  readonly color?: Color
}

/** How a caller describes a page: by its size, by a page preset, or by the name of one. */
export type PageSpec = Colored &
  (
    | {
        readonly width: number
        readonly height: number
        readonly unit: DesignUnit
        readonly fixedOrientation?: boolean
      }
    | { readonly sourceId: string; readonly assetId: string }
    | Pick<ResultAsset, 'id' | 'meta' | 'payload'>
  )

export type ResolvedPageSpec = PageFormat & Colored

export async function resolvePageSpec({ engine, trelvo }: EngineFacade, spec: PageSpec): Promise<ResolvedPageSpec> {
  const { color } = spec
  // All three keys are needed. A description with a width and height but no unit isn't taken as a
  // size.
  if ('width' in spec && 'height' in spec && 'unit' in spec) {
    const { width, height, unit, fixedOrientation = false } = spec
    return { preset: { width, height, unit, fixedOrientation }, color }
  }
  if ('sourceId' in spec && 'assetId' in spec) {
    const { sourceId, assetId } = spec
    const locale = trelvo?.i18n.getLocale()
    // The locale is left out, not passed as undefined, when there is no editor object to ask.
    const asset = await engine.asset.fetchAsset(sourceId, assetId, locale === undefined ? {} : { locale })
    // An asset that isn't found and one without a fixed size both end in the error below.
    const format = asset && formatOf(asset)
    if (format) return { ...format, color }
    throw new Error(`Asset '${assetId}' not found in source '${sourceId}' or has no FixedSize transform preset`)
  }
  if ('payload' in spec) {
    const format = formatOf(spec)
    if (format) return { ...format, color }
    throw new Error('Asset must have a FixedSize transform preset')
  }
  // Also reached by a preset that has just `id` and `meta`, without the key `payload`.
  throw new Error('Invalid PageSpec: unable to determine page format')
}

function formatOf({
  id,
  meta,
  payload,
}: Pick<ResultAsset, 'id' | 'meta'> & { payload?: AssetPayload }): PageFormat | undefined {
  const size = payload?.transformPreset
  // Other kinds of preset have no size to give; the caller turns this into its error.
  if (size?.type !== 'FixedSize') return undefined
  const { width, height, designUnit } = size
  // Metadata may hold the text "true" or the boolean, and both count. A missing value becomes
  // "undefined" and so gives false.
  const fixedOrientation = String(meta?.fixedOrientation) === 'true'
  return { id, preset: { width, height, unit: designUnit as DesignUnit, fixedOrientation } }
}
