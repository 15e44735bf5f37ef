import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan, PlanPage } from '../plan/DesignPlan'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'

/** For each page of a design the place in a plan of the one that was laid out for it; pages made by hand have none. */
export function placesInPlan(
  pages: readonly Block[],
  plan: Pick<DesignPlan, 'pages'>,
): readonly (number | undefined)[] {
  const free = new Map(plan.pages.entries())
  const places = pages.map((): number | undefined => undefined)
  const isSized = ({ values }: Block, { width, height }: PlanPage) =>
    Math.abs(values.width - width) < 1 && Math.abs(values.height - height) < 1
  const rules: readonly ((page: Block, planned: PlanPage, isInPlace: boolean) => boolean)[] = [
    (page, planned) => page.values.name === planned.name && isSized(page, planned),
    // The person may have given it another name.
    (page, planned, isInPlace) => isInPlace && isSized(page, planned),
  ]
  for (const fits of rules)
    for (const [index, page] of pages.entries()) {
      if (places[index] !== undefined) continue
      const [place] = [...free].find(([each, planned]) => fits(page, planned, each === index)) ?? []
      if (place === undefined) continue
      free.delete(place)
      places[index] = place
    }
  return places
}

/** Where something stands and how large it is: what a new layout decides. */
export const sizeFields = [
  'x',
  'y',
  'width',
  'height',
  'widthMode',
  'heightMode',
  'text/fontSize',
  'text/minAutomaticFontSize',
  'text/maxAutomaticFontSize',
  'text/horizontalAlignment',
  'text/verticalAlignment',
] as const

export interface Counterpart {
  readonly block: Block
  /** What was laid out in its place. */
  readonly made: Block
}

/** The blocks of a page beside those that an agent's layout has by the same names. */
export function counterparts(
  open: OpenScene,
  page: Block | undefined,
  layout: OpenScene,
  laidOut: Block | undefined,
): readonly Counterpart[] {
  if (!page || !laidOut) return []
  const made = byName(contentsOf(layout, laidOut))
  return [...byName(contentsOf(open, page))].flatMap(([name, blocks]) =>
    blocks.flatMap((block, index) => {
      const other = made.get(name)?.[index]
      return other ? [{ block, made: other }] : []
    }),
  )
}

function byName(blocks: readonly Block[]): ReadonlyMap<string, readonly Block[]> {
  const named = new Map<string, Block[]>()
  for (const block of blocks) {
    const name = `${block.type.name} ${block.values.name}`
    named.set(name, [...(named.get(name) ?? []), block])
  }
  return named
}

export const pageAt = (layout: OpenScene, place: number | undefined): Block | undefined =>
  place === undefined ? undefined : pagesIn(layout)[place]
