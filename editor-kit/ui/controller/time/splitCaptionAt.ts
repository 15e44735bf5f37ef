import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>

/**
 * Makes two captions of one, at a character or, without an index, where the playhead stands. Text and time are shared out in the
 * same proportion. Gives the second caption when it was split at a character.
 */
export function splitCaptionAt(caption: BlockId, engine: Design, index?: number): BlockId | undefined {
  const { block, scene } = engine
  if (block.getParent(caption) === null) return undefined
  const text = block.getString(caption, 'text/text')
  const duration = block.getDuration(caption)
  if (index) {
    const first = Math.max(0, (Math.min(index, text.length) / text.length) * duration)
    return split(engine, caption, { text, index, first, second: Math.max(0, duration - first) })
  }
  const page = scene.getCurrentPage()
  if (page === null || !block.isSelected(caption)) return undefined
  const playhead = block.getPlaybackTime(page)
  const start = block.getTimeOffset(caption)
  const first = Math.max(0, playhead - start)
  const second = Math.max(0, start + duration - playhead)
  split(engine, caption, { text, index: Math.round((text.length / duration) * first), first, second })
  return undefined
}

interface Halves {
  readonly text: string
  readonly index: number
  /** Seconds. */
  readonly first: number
  readonly second: number
}

function split({ block }: Design, caption: BlockId, { text, index, first, second }: Halves): BlockId {
  const track = block.getParent(caption)!
  block.replaceText(caption, text.slice(0, index))
  block.setDuration(caption, first)
  const copy = block.duplicate(caption, false)
  block.insertChild(track, copy, block.getChildren(track).indexOf(caption) + 1)
  block.setDuration(copy, second)
  block.setTimeOffset(copy, block.getTimeOffset(caption) + first)
  block.replaceText(copy, text.slice(index))
  return copy
}
