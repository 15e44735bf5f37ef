import { itemAt } from 'basics/lists'
import type { SetupId } from 'configurations'
import { composePages } from '../../composePages'
import type { DesignPlan } from '../DesignPlan'
import { mostPages, pageName, pagesWanted } from './planPages'

/** Those of the person's pictures that no page shows. */
export function withoutPlace(plan: DesignPlan): readonly string[] {
  const { pictures, ownPictures = [] } = plan
  const shown = composePages(plan).flatMap(({ blocks }) =>
    blocks.flatMap((block) =>
      block.kind === 'picture' ? (block.file ?? pictures[block.picture % pictures.length] ?? []) : [],
    ),
  )
  return ownPictures.filter((file) => !shown.includes(file))
}

/** What people look through. */
const series: readonly SetupId[] = ['filmstrip', 'slide-deck', 'store-listing']

/** Carousels, decks and books get a page for each picture that the person brought, unless the brief says how many they have. */
export function withPageForEach(plan: DesignPlan, brief: string): DesignPlan {
  const { setup, pages } = plan
  if (!series.includes(setup) || pagesWanted(brief, setup, pages.length) !== undefined) return plan
  let roomy = plan
  while (roomy.pages.length < mostPages && withoutPlace(roomy).length > 0) {
    const name = pageName(setup, roomy.pages.length)
    roomy = { ...roomy, pages: [...roomy.pages, { ...itemAt(pages, -1), name }] }
  }
  return withoutPlace(roomy).length < withoutPlace(plan).length ? roomy : plan
}
