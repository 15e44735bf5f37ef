import { Blocks, makeScene, readText, SceneOrder } from 'platform/engine-module/scene-form'
import { Refusal } from '../../Refusal'

/** The id of a page, or of the whole scene without one. Ids are saved with a scene: whichever engine loads it finds the same block. */
export function exportedBlock(text: string, page?: number): number {
  const blocks = new Blocks()
  const scene = makeScene(blocks, readText(text))
  const block = page === undefined ? scene : new SceneOrder(blocks).ofType('page')[page]
  if (!block) throw new Refusal('This page no longer exists.')
  return block.id
}
