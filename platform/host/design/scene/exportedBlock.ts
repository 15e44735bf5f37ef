import type { Block } from 'platform/engine-module/scene-form'
import { Refusal } from '../../Refusal'
import { openScene, pagesIn } from './OpenScene'

/** The id of a page, or of the whole scene without one. Ids are saved with a scene: whichever engine loads it finds the same block. */
export function exportedBlock(text: string, page?: number): number {
  const open = openScene(text)
  const block = page === undefined ? open.scene : pagesIn(open)[page]
  if (!block) throw new Refusal('This page no longer exists.')
  return block.id
}

/** As the person counts it: a store listing has a row of pages for each device. */
export function numberOfPage(text: string, page: number): number {
  const deviceOf = ({ values }: Block) => values.metadata['brisel.deviceVariant']
  const pages = pagesIn(openScene(text))
  return pages.slice(0, page + 1).filter((each) => deviceOf(each) === deviceOf(pages[page] ?? each)).length
}
