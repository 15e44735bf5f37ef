import type { BlockId } from 'editor-kit/module'
import type { TimelineElement, TimelineTrack } from 'editor-kit/ui/design-system/timeline/elements'

/** A clip as it stands on a row. Its times are those of the page. */
export interface ClipElement extends TimelineElement<BlockId> {
  /** Seconds that its transition to the next clip would last; 0 without one. */
  readonly transition?: number
  /** Seconds at both ends that a timeline doesn't show, since they lie behind the neighbours. */
  readonly hidden?: readonly [start: number, end: number]
}

/** A track with its clips, or a clip that lies on the page by itself and gives the row its id. */
export interface ClipRow extends TimelineTrack<BlockId> {
  readonly elements: readonly ClipElement[]
}

declare const order: unique symbol

/** Rows as a timeline shows them from top to bottom: what is seen in front comes first. */
export type RowsFrontFirst = readonly ClipRow[] & { readonly [order]: 'front first' }

/** Rows as a page has its children: what is seen behind comes first. */
export type RowsBackFirst = readonly ClipRow[] & { readonly [order]: 'back first' }

/** For rows that were changed on a timeline, where their order is that of the screen. */
export const frontFirst = (rows: readonly TimelineTrack[]): RowsFrontFirst => rows as RowsFrontFirst

export const toBackFirst = (rows: RowsFrontFirst): RowsBackFirst => rows.toReversed() as unknown as RowsBackFirst
