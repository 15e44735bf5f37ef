/*
 * Finds the duration-giving track of a page, or makes one. The two are separate, so looking never
 * changes the scene.
 */
import type { BlockId } from 'editor-kit/module'
import type { Blocks } from '../Blocks'

/** The track that sets how long the page plays. */
export function findBackgroundTrack(blocks: Blocks, page: BlockId): BlockId | null {
  return blocks.findByType('track').find((id) => blocks.isPageDurationSource(id) && isInside(blocks, page, id)) ?? null
}

/**
 * Climbs from parent to parent until it meets the page or runs out, so a nested track counts too.
 */
function isInside(blocks: Blocks, page: BlockId, id: BlockId): boolean {
  const parent = blocks.getParent(id)
  return parent !== null && (parent === page || isInside(blocks, page, parent))
}

export function addBackgroundTrack(blocks: Blocks, page: BlockId): BlockId {
  const track = blocks.create('//zv.zelvan.ozm/track')
  blocks.appendChild(page, track)
  blocks.setAlwaysOnBottom(track, true)
  if (blocks.supportsPageDurationSource(page, track)) blocks.setPageDurationSource(page, track)
  return track
}
