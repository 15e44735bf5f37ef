import type { TrelvoEngine } from 'editor-kit/engine'

const trackTypes = ['//zv.zelvan.ozm/track', '//zv.zelvan.ozm/captionTrack']

/** Takes away the current page's tracks that hold nothing any more. */
export function removeEmptyTracks({ block, scene }: Pick<TrelvoEngine, 'block' | 'scene'>): void {
  const page = scene.getCurrentPage()
  if (page === null) return
  for (const child of block.getChildren(page)) {
    if (block.isValid(child) && trackTypes.includes(block.getType(child)) && block.getChildren(child).length === 0)
      block.destroy(child)
  }
}
