/*
 * Describes what an asset library entry offers and how it looks, mostly as types. Several fields
 * take either a plain value or a function that is asked for it, so a reader of such a field has to
 * handle both forms. For `sourceIds`, `sourceIdsOf` does this: it calls the function with the
 * context or takes the list as it is, and turns a missing result into an empty list.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { ResultAsset } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { CSSProperties } from 'react'

export interface SourceIdsContext {
  readonly engine: TrelvoEngine
  readonly trelvo: EditorObject
  /** What the entry showed before the change that brought this function. */
  readonly currentIds: readonly string[]
}

type SortingOrder = 'None' | 'Ascending' | 'Descending'
/**
 * Names its source, so that a list of these can order each source differently.
 */
export interface SourceSorting {
  readonly sourceId: string
  readonly sortingOrder: SortingOrder
  readonly sortKey?: string
}

export type CardBackground =
  | { readonly type: 'image'; readonly url: string }
  | {
      readonly type: 'svgVectorPath'
      readonly viewBox: string
      readonly d: string
      readonly width: number | string
      readonly height: number | string
      readonly fill?: string
      readonly fillRule?: string
      readonly clipRule?: string
    }

/**
 * A plain value does not fit here: a fixed label position is written as `() => 'below'`.
 */
type OfAsset<Value> = (asset: ResultAsset) => Value

/** A named collection of asset sources, and how the asset library shows it. */
export interface AssetLibraryEntry {
  readonly id: string
  /**
   * A function is called anew at each `sourceIdsOf`, and its answer replaces the list; to extend
   * it, spread `currentIds`: with `['a']`, `[...currentIds, 'b']` gives `['a', 'b']`.
   */
  readonly sourceIds?: readonly string[] | ((context: SourceIdsContext) => readonly string[])
  readonly sceneMode?:
    | 'Design'
    | 'Video'
    | 'All'
    | ((context: { sourceId?: string }) => 'Design' | 'Video' | 'All' | undefined)
  /**
   * The function has to cope with a missing `group` or `sourceId`, as both are optional.
   */
  readonly title?: string | ((context: { group?: string; sourceId?: string }) => string | undefined)
  readonly showGroupOverview?: boolean
  readonly includeGroups?: readonly string[]
  readonly excludeGroups?: readonly string[]
  readonly gridColumns?: number
  readonly gridItemHeight?: 'auto' | 'square'
  readonly gridBackgroundType?: 'cover' | 'contain'
  readonly previewLength?: number
  readonly previewBackgroundType?: 'cover' | 'contain'
  readonly cardLabel?: OfAsset<string | undefined>
  readonly cardLabelPosition?: OfAsset<'inside' | 'below'>
  readonly cardLabelTruncateLines?: OfAsset<'single' | 'multi'>
  readonly cardLabelStyle?: OfAsset<CSSProperties>
  readonly cardStyle?: OfAsset<CSSProperties>
  readonly cardBorder?: boolean
  /** Where in an asset its background stands, or the background itself. */
  readonly cardBackgroundPreferences?:
    | readonly { readonly path: string; readonly type: CardBackground['type'] }[]
    | OfAsset<CardBackground | undefined>
  readonly hideCardLabelInPreview?: boolean
  readonly disableTooltips?: boolean
  /**
   * A bare order or a single object names no source; only the list form does.
   */
  readonly sortBy?: SortingOrder | Pick<SourceSorting, 'sortingOrder' | 'sortKey'> | readonly SourceSorting[]
  readonly canAdd?: boolean | ((sourceId: string) => boolean)
  readonly canRemove?: boolean | ((sourceId: string) => boolean)
  readonly promptBeforeApply?: boolean | { readonly show: boolean; readonly sourceIds?: readonly string[] }
  readonly isSearchable?: boolean
  readonly icon?: string | ((context: { theme: 'light' | 'dark'; iconSize: 'normal' | 'large' }) => string)
}

/** An entry by its id, perhaps without some of its sources. */
export type LibraryEntryReference = string | { readonly entry: string; readonly excludeSourceIds?: readonly string[] }

/** The sources of an entry at this moment. */
export const sourceIdsOf = (ids: AssetLibraryEntry['sourceIds'], context: SourceIdsContext): readonly string[] =>
  (typeof ids === 'function' ? ids(context) : ids) ?? []
