import type { Block } from 'platform/engine-module/scene-form'
import type { DesignPlan } from '../plan/DesignPlan'
import { contentsOf, type OpenScene, pagesIn } from './OpenScene'

/** For each page of a design the place in a plan of the one that was laid out for it; pages made by hand have none. */
export function placesInPlan(
  pages: readonly Block[],
  plan: Pick<DesignPlan, 'pages'>,
): readonly (number | undefined)[] {
  const free = new Set(plan.pages.keys())
  const places = pages.map((): number | undefined => undefined)
  const isSized = ({ values }: Block, place: number) =>
    Math.abs(values.width - plan.pages[place].width) < 1 && Math.abs(values.height - plan.pages[place].height) < 1
  const rules: readonly ((page: Block, place: number, index: number) => boolean)[] = [
    (page, place) => page.values.name === plan.pages[place].name && isSized(page, place),
    // The person may have given it another name.
    (page, place, index) => place === index && isSized(page, place),
  ]
  for (const fits of rules)
    for (const [index, page] of pages.entries()) {
      if (places[index] !== undefined) continue
      const place = [...free].find((each) => fits(page, each, index))
      if (place === undefined) continue
      free.delete(place)
      places[index] = place
    }
  return places
}

interface Counterpart {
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
