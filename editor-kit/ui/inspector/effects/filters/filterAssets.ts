/*
 * Translates between filter assets and the effects made of them. `createFilter` writes an asset's
 * colours or table into a new effect, and `findFilterAsset` reads the same properties back and
 * looks for the asset that fits. The two must stay in step: a property written differently in one
 * would leave the chosen filter unrecognised in the other. Labels are derived from the asset's id.
 */
import { isSameList } from 'basics/lists'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId, ResultAsset, RGBA } from 'editor-kit/module'
import { parseHexColor, toSRGBColors } from 'editor-kit/ui/design-rules'
import type { Translate } from 'editor-kit/ui/translations'
import { effectTypePrefix } from '../stack/effectTable'

type Engine = Pick<TrelvoEngine, 'block' | 'editor'>

const duotone = 'effect/duotone_filter'
const table = 'effect/lut_filter'
const tileCounts = ['horizontalTileCount', 'verticalTileCount'] as const

export const isDuotoneFilter = (type: string): boolean => type === `${effectTypePrefix}duotone_filter`

/** The two colours of a filter that paints a picture with these alone. */
function duotoneColors({ meta }: ResultAsset): readonly [dark: string, light: string] | undefined {
  // Both colours must be strings; an asset with only one of them is treated as a table.
  const { darkColor, lightColor } = meta ?? {}
  return typeof darkColor === 'string' && typeof lightColor === 'string' ? [darkColor, lightColor] : undefined
}

/** Makes an effect of a filter. Any that isn't a duotone brings a table of colours, which is a picture of many tiles. */
export function createFilter({ block: api }: Pick<Engine, 'block'>, asset: ResultAsset): BlockId {
  const colors = duotoneColors(asset)
  if (colors) {
    const filter = api.createEffect(`${effectTypePrefix}duotone_filter`)
    api.setColor(filter, `${duotone}/darkColor`, parseHexColor(colors[0]))
    api.setColor(filter, `${duotone}/lightColor`, parseHexColor(colors[1]))
    return filter
  }
  const filter = api.createEffect(`${effectTypePrefix}lut_filter`)
  // A missing address is written as an empty string and not as the word "undefined".
  api.setString(filter, `${table}/lutFileURI`, String(asset.meta?.uri ?? ''))
  // The counts come as text in the asset's meta, so "5" is read as the number 5.
  for (const name of tileCounts) api.setInt(filter, `${table}/${name}`, Number.parseInt(String(asset.meta?.[name]), 10))
  return filter
}

/**
 * Colours have passed through the engine by the time they are compared, so tiny differences in
 * their decimals mustn't count.
 */
const isNear = (a: RGBA, b: RGBA) =>
  (['r', 'g', 'b', 'a'] as const).every((channel) => Math.abs(a[channel] - b[channel]) <= 1e-4)

/** The filter that an effect was made of. */
export function findFilterAsset(
  { block: api, editor }: Engine,
  effect: BlockId,
  assets: readonly ResultAsset[],
): ResultAsset | undefined {
  if (isDuotoneFilter(api.getType(effect))) {
    // Dark comes first, as in `duotoneColors`, because the lists are compared place by place. The
    // engine's colours are brought to sRGB to be comparable with the parsed hex values.
    const colors = toSRGBColors(
      ['darkColor', 'lightColor'].map((name) => api.getColor(effect, `${duotone}/${name}`)),
      editor,
    )
    // An asset without two colours gives an empty list, which can't match the pair.
    return assets.find((asset) => isSameList(duotoneColors(asset)?.map(parseHexColor) ?? [], colors, isNear))
  }
  const id = api.getString(effect, `${table}/filterId`)
  const uri = api.getString(effect, `${table}/lutFileURI`)
  // The address alone doesn't settle it, as one image may be cut into tiles in different ways.
  const isSameTable = ({ meta }: ResultAsset) =>
    meta?.uri === uri &&
    tileCounts.every((name) => Number.parseInt(String(meta[name]), 10) === api.getInt(effect, `${table}/${name}`))
  // An id stored on the effect wins. `createFilter` writes none, so its effects are found by their
  // table.
  return assets.find((asset) => asset.id === id) ?? assets.find(isSameTable)
}

/** `zv.zelvan.filter.duotone.desert` is known as `property.duotoneFilter.desert`. */
function filterLabelKey(assetId: string): string {
  // Parts between the first and the last are dropped, so "duotone.warm.desert" also ends as
  // `property.duotoneFilter.desert`. An id without a dot left after the prefix is used whole.
  const parts = assetId.replace('zv.zelvan.filter.', '').split('.')
  return parts.length < 2 ? `property.${assetId}` : `property.${parts[0]}Filter.${parts.at(-1)}`
}

/**
 * Without a translation the asset's own label is shown, and failing that the bare key. Without an
 * asset it is the invitation to select one.
 */
export const filterLabel = (t: Translate, asset: ResultAsset | undefined): string =>
  asset ? t(filterLabelKey(asset.id), { defaultValue: asset.label ?? filterLabelKey(asset.id) }) : t('common.select')
