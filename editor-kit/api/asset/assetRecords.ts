/*
 * Converts asset records between the form that sources and callers use and the filled-in form of
 * the engine. Context and active state are added on the way to the engine, and empty fields are
 * dropped on the way to a source.
 */
import type { AssetAttribution, AssetResult, Attribution, ResultAsset } from 'editor-kit/module'

export const emptyAssetResult: AssetResult = { assets: [], total: 0, currentPage: 0 }

/** The asset with the source that it comes from. */
export function withAssetContext(asset: ResultAsset, sourceId: string): ResultAsset {
  // A complete asset comes back as the same object. Otherwise a shallow copy is made and its
  // context replaced as a whole.
  if (asset.context?.sourceId === sourceId && asset.active !== undefined) return asset
  return { ...asset, active: asset.active ?? false, context: { sourceId } }
}

/** The engine fills in every field of an asset. Those that say nothing are dropped before a source sees them. */
export function cleanAssetDefinition({
  groups,
  tags,
  locale,
  label,
  credits,
  license,
  utm,
  ...asset
}: ResultAsset): ResultAsset {
  // Spreading undefined, 0 or an empty text adds no key, so each field appears when it has
  // content.
  return {
    ...asset,
    ...(groups?.length && { groups }),
    ...(tags?.length && { tags }),
    ...(locale && { locale }),
    ...(label && { label }),
    ...cleanAttribution('credits', credits),
    ...cleanAttribution('license', license),
    ...((utm?.source || utm?.medium) && { utm: withoutEmptyTexts(utm) }),
  }
}

/**
 * A name without a url yields a record that has no url key at all.
 */
function cleanAttribution(field: 'credits' | 'license', attribution: AssetAttribution | undefined): object {
  if (!attribution?.name && !attribution?.url) return {}
  return { [field]: attribution.url ? attribution : { name: attribution.name } }
}

const withoutEmptyTexts = <Texts extends object>(texts: Texts): Texts =>
  Object.fromEntries(Object.entries(texts).filter(([, text]) => text)) as Texts

/** "" is nothing. */
export function toAttribution({ name, url }: Attribution): AssetAttribution | undefined {
  // For example, the name 'A' with an empty url becomes 'A' with url undefined.
  return name || url ? { name, url: url || undefined } : undefined
}

export const fromAttribution = ({ name, url = '' }: AssetAttribution): Attribution => ({ name, url })
