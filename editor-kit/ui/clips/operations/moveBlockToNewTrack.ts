import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { getParentTrack, removeEmptyTracks } from 'editor-kit/ui/design-rules'

/** Gives a clip a track of its own, above the one that it lies in or below it. Null when it lies in none of the page's. */
export function moveBlockToNewTrack(
  engine: Pick<TrelvoEngine, 'block' | 'scene'>,
  id: BlockId,
  direction: 'up' | 'down' = 'up',
): BlockId | null {
  const { block, scene } = engine
  const page = scene.getCurrentPage()
  const former = getParentTrack(engine, id)
  if (page === null || former === undefined || block.getParent(former) !== page) return null
  const timeOffset = block.getTimeOffset(id)
  const track = block.create('track')
  block.insertChild(page, track, block.getChildren(page).indexOf(former) + (direction === 'up' ? 1 : 0))
  block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
  block.appendChild(track, id)
  block.setTimeOffset(id, timeOffset)
  removeEmptyTracks(engine)
  return track
}
