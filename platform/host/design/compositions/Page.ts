import type { Rectangle } from 'configurations/placements'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan, TextGroup } from '../plan/DesignPlan'
import type { Face } from '../typefaces'

/** What a composition has to work with. */
export interface Page {
  readonly width: number
  readonly height: number
  /** A hundredth of the page's size, so that one composition serves every shape. */
  readonly unit: number
  /** How many times as large small text is than usual, so that it can be read on small paper. */
  readonly fine: number
  /** How much larger than usual the person wants them. */
  readonly wordSize: number
  /** Where they may stand. */
  readonly words: Rectangle
  readonly index: number
  readonly palette: DesignPlan['palette']
  readonly headline: string
  /** What else it says, with the places of the groups in the plan. */
  readonly groups: readonly PlacedGroup[]
  /** For text that steps back. */
  readonly quiet: string
  /** The accent where it can be read on the page's own ground. */
  readonly emphasis: string
  /** The palette's colour that reads best on a ground. */
  readonly on: (ground: string) => string
  readonly display: Face
  readonly text: Face
  readonly strong: Face
}

export interface PlacedGroup extends TextGroup {
  readonly at: number
}

export interface Composition {
  readonly suits: (ratio: number) => boolean
  /** Has room for a few lines beside the headline only. */
  readonly isForFew?: boolean
  readonly compose: (page: Page) => Layout
}

export type Layout = Pick<PageLayout, 'ground' | 'backdrop' | 'blocks'>

/** What a page has to say beside its headline, in letters; each row counts as a line. */
export const amountOf = (groups: readonly TextGroup[]): number =>
  groups
    .flatMap(({ heading = '', rows }) => [heading, ...rows])
    .reduce((sum, text) => sum + (text ? Math.max(24, text.length) : 0), 0)
