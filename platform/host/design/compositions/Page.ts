import type { Rectangle } from 'configurations/placements'
import type { PageLayout } from '../PageLayout'
import type { DesignPlan } from '../plan/DesignPlan'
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
  /** As it stands on the page: its own, or that of the tip or step that it tells. */
  readonly number: string
  readonly palette: DesignPlan['palette']
  readonly texts: DesignPlan['texts']
  readonly point: DesignPlan['texts']['points'][number]
  /** For text that steps back. */
  readonly quiet: string
  /** The accent where it can be read on the page's own ground. */
  readonly emphasis: string
  /** The palette's colour that reads best on a ground. */
  readonly on: (ground: string) => string
  readonly display: Face
  readonly text: Face
  readonly strong: Face
  readonly label: Face
}

export interface Composition {
  readonly suits: (ratio: number) => boolean
  readonly compose: (page: Page) => Pick<PageLayout, 'ground' | 'backdrop' | 'blocks'>
}

/** Facts beside each other. A dot ends a line rather than begin one. */
export const factsLine = ({ facts }: Pick<DesignPlan['texts'], 'facts'>): string => facts.join('\u00a0· ')
