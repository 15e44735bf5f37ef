/*
 * Turns colours into library assets and answers searches among them. Groups pass through a filter
 * by name, their assets through a filter by words, and what is left is cut into pages. The text
 * made by colorKey() serves twice: to tell colours apart and as the end of an asset's id.
 */
import type { AssetColor, AssetQuery, AssetResult, ResultAsset } from 'editor-kit/module'
import { rgbaToHex } from 'editor-kit/ui/design-rules'

export const imageColors = 'zv.zelvan.colors.imageColors'

/** The colours of one picture. */
export interface ImageColorGroup {
  readonly group: string
  readonly assets: readonly ResultAsset[]
}

/**
 * Three decimals hide rounding noise but keep 8-bit neighbours apart: 128/255 gives 0.502 and
 * 129/255 gives 0.506.
 */
const channels = (...values: readonly number[]) => values.map((value) => value.toFixed(3)).join(',')

export function colorKey(color: AssetColor): string {
  switch (color.colorSpace) {
    case 'sRGB':
      return `rgb:${channels(color.r, color.g, color.b)}`
    case 'CMYK':
      return `cmyk:${channels(color.c, color.m, color.y, color.k)}`
    case 'SpotColor':
      return `spot:${color.name} ${color.externalReference}`
    default:
      return `unknown:${(color as AssetColor).colorSpace}`
  }
}

/**
 * The group is part of the id, so the same colour in two pictures gives two assets.
 */
export const imageColorAsset = (group: string, color: AssetColor): ResultAsset => ({
  id: `${imageColors}.${encodeURIComponent(group)}.${colorKey(color)}`,
  payload: { color },
  groups: [group],
})

/**
 * Punctuation falls away, so "#FF8" is searched as "ff8".
 */
const wordsOf = (text: string): readonly string[] => text.toLowerCase().match(/\w+/g) ?? []

function colorWords(color: AssetColor | undefined): readonly string[] {
  switch (color?.colorSpace) {
    case 'sRGB': {
      const hex = rgbaToHex({ ...color, a: 1 })
      return [hex, hex.slice(1)]
    }
    case 'CMYK':
      // A cyan share of 0.25 can be found by "c" and by "25".
      return (['c', 'm', 'y', 'k'] as const).flatMap((ink) => [ink, String(Math.round(100 * color[ink]))])
    case 'SpotColor':
      return [color.name.toLowerCase()]
    default:
      return []
  }
}

/** An empty list of groups asks for nothing in particular. */
function listed(names: string | readonly string[] | undefined): readonly string[] | undefined {
  // A single name becomes a list of one. Undefined for an empty list lets the caller's default
  // apply, which admits every group.
  const list = [names ?? []].flat()
  return list.length > 0 ? list : undefined
}

/** Answers a query of the library. */
export function findImageColors(
  groups: readonly ImageColorGroup[],
  { query = '', groups: wanted, excludeGroups: unwanted, page = 0, perPage = 0 }: Partial<AssetQuery>,
): AssetResult {
  const terms = wordsOf(query)
  const found = groups
    .filter(({ group }) => (listed(wanted)?.includes(group) ?? true) && !listed(unwanted)?.includes(group))
    .flatMap(({ assets }) => assets)
    .filter(({ payload, groups = [] }) => {
      const words = [...colorWords(payload?.color), ...groups.flatMap(wordsOf)]
      // Each term has to occur within some word, so "hero 2" finds "Hero (2)". An empty query has
      // no terms and lets everything through.
      return terms.every((term) => words.some((word) => word.includes(term)))
    })
  // Pages count from 0. With 20 found and 9 a page, page 1 covers 9 to 17 and names page 2 as
  // next; page 2 ends at 27, past the total, and names none. A perPage of 0 returns everything.
  const end = perPage > 0 ? (page + 1) * perPage : found.length
  return {
    assets: found.slice(perPage > 0 ? page * perPage : 0, end),
    total: found.length,
    currentPage: page,
    ...(end < found.length && { nextPage: page + 1 }),
  }
}
