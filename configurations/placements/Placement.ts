import type { PageSize } from '../setups/EditorConfig'
import type { PreviewView } from './previewViews'

/** A place where a page is published: a social format, an app icon slot, a store listing, a broadcast frame, a printed piece. */
export interface Placement {
  readonly id: string
  readonly name: string
  /** A category id: a category's own, or `<category>/<purpose>` where it has purposes. */
  readonly category: string
  /** One of its category's common places. */
  readonly usual?: boolean
  /** The size that the zones are measured for. Pages of its shape fit the placement; without a canvas, every page does. */
  readonly canvas?: PageSize
  readonly zones: readonly Zone[]
  /** The placement whose zones these are. */
  readonly zonesOf?: string
  readonly previews?: readonly PreviewView[]
  /** The ids of the catalogue's jobs whose pages are made for this placement. */
  readonly jobs: readonly string[]
  /** The zones or the advice follow what the platform or a standards body publishes. */
  readonly official: boolean
  readonly advice?: string
  /** How an icon fills its canvas: the whole square painted, or layers without a mask or shadow of their own. */
  readonly fullBleed?: 'opaque' | 'unmasked'
}

/** Why content is at risk in a zone. */
type ZoneCause = 'covered' | 'cropped' | 'masked' | 'tolerance'

type ZoneEdge = 'top' | 'right' | 'bottom' | 'left'

/**
 * A part of the page where content is at risk, from the page's top left corner. A `keep` shape is what stays visible: all
 * outside it is at risk.
 */
export type Zone = { readonly cause: ZoneCause; readonly label?: string } & (
  | { readonly shape: 'band'; readonly edge: ZoneEdge; readonly size: number }
  | ({ readonly shape: 'rect' } & Rectangle)
  | ({ readonly shape: 'keep-rect'; readonly radius?: number } & Rectangle)
  | { readonly shape: 'keep-circle'; readonly cx: number; readonly cy: number; readonly r: number }
  | { readonly shape: 'keep-path'; readonly path: string }
)

export interface Rectangle {
  readonly x: number
  readonly y: number
  readonly width: number
  readonly height: number
}

export interface PlacementCategory {
  readonly id: string
  readonly name: string
  /** The group of job categories that the category corresponds to. */
  readonly catalogue?: string
  readonly purposes?: readonly PlacementPurpose[]
}

interface PlacementPurpose {
  readonly id: string
  readonly name: string
  /** A video design's page may be taken to be for this from its size alone. */
  readonly fromSize?: boolean
}
