import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { isAudioBlock, isAudioTrack, isTrackBlock } from './blockKinds'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>

/** The background track of a page: as long as its clips, the page plays. */
export const getPageDurationSourceTrack = ({ block }: Design, page: BlockId): BlockId | undefined =>
  block.getChildren(page).find((child) => isTrackBlock({ block }, child) && block.isPageDurationSource(child))

export function createBackgroundTrack({ block }: Design, page: BlockId): BlockId {
  const track = block.create('track')
  block.appendChild(page, track)
  block.setAlwaysOnBottom(track, true)
  if (block.supportsPageDurationSource(page, track)) block.setPageDurationSource(page, track)
  return track
}

/** The track that holds a block, groups between them or not. */
export function getParentTrack(engine: Pick<Design, 'block'>, id: BlockId): BlockId | undefined {
  const parent = engine.block.getParent(id)
  if (parent === null) return undefined
  return isTrackBlock(engine, parent) ? parent : getParentTrack(engine, parent)
}

export function isInBackgroundTrack(engine: Design, id: BlockId): boolean {
  const page = engine.scene.getCurrentPage()
  const track = getParentTrack(engine, id)
  return page !== null && track !== undefined && track === getPageDurationSourceTrack(engine, page)
}

/** Sound stands before everything that is seen. */
export function insertAfterLeadingAudio(id: BlockId, engine: Design): void {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  if (page === null) return
  const others = block.getChildren(page).filter((child) => child !== id)
  const firstSeen = others.findIndex((child) => !isAudioBlock(engine, child) && !isAudioTrack(engine, child))
  block.insertChild(page, id, firstSeen < 0 ? others.length : firstSeen)
}

/** Takes away the current page's tracks that hold nothing any more. */
export function removeEmptyTracks(engine: Design): void {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  if (page === null) return
  // Pages hold thousands of blocks, and few tracks.
  for (const track of [...block.findByType('track'), ...block.findByType('captionTrack')])
    if (block.getParent(track) === page && block.getChildren(track).length === 0) block.destroy(track)
}

export function stopAllPagePlayback({ block, scene }: Design): void {
  for (const page of scene.getPages()) if (block.isPlaying(page)) block.setPlaying(page, false)
}
