import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

type Design = Pick<TrelvoEngine, 'block' | 'scene'>

/**
 * Makes two captions of one, at a character or, without an index, where the playhead stands. Text and time are shared out in the
 * same proportion. Gives the second caption when it was split at a character. Where one of the two would be empty nothing happens.
 */
export function splitCaptionAt(caption: BlockId, engine: Design, index?: number): BlockId | undefined {
  const { block, scene } = engine
  const track = block.getParent(caption)
  if (track === null) return undefined
  const text = block.getString(caption, 'text/text')
  const duration = block.getDuration(caption)
  if (index) {
    if (index >= text.length) return undefined
    return split(engine, caption, { track, text, index, first: (index / text.length) * duration })
  }
  const page = scene.getCurrentPage()
  if (page === null || !block.isSelected(caption)) return undefined
  const first = block.getPlaybackTime(page) - block.getTimeOffset(caption)
  if (first > 0 && first < duration)
    split(engine, caption, { track, text, index: Math.round((text.length / duration) * first), first })
  return undefined
}

interface Cut {
  readonly track: BlockId
  readonly text: string
  readonly index: number
  /** Seconds of the first caption. */
  readonly first: number
}

function split({ block }: Design, caption: BlockId, { track, text, index, first }: Cut): BlockId {
  const border = characterBorder(text, index)
  const second = block.getDuration(caption) - first
  block.replaceText(caption, text.slice(0, border))
  block.setDuration(caption, first)
  const copy = block.duplicate(caption, false)
  block.insertChild(track, copy, block.getChildren(track).indexOf(caption) + 1)
  block.setDuration(copy, second)
  block.setTimeOffset(copy, block.getTimeOffset(caption) + first)
  block.replaceText(copy, text.slice(border))
  return copy
}

/** Some characters, such as emoji, are two units long. */
const characterBorder = (text: string, index: number): number =>
  (text.codePointAt(index - 1) ?? 0) > 0xffff ? index + 1 : index
