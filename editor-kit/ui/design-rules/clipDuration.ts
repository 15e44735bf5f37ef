import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Times that were added up differ by less than this when they are meant to be the same. */
const tolerance = 1e-9

export const isGreaterWithTolerance = (a: number, b: number): boolean => a - b > tolerance

export const isLooping = ({ block }: Pick<TrelvoEngine, 'block'>, id: BlockId): boolean =>
  block.supportsPlaybackControl(id) && block.isLooping(id)

/** A clip's medium is not trimmed longer than the clip shows it, unless it loops. */
export function setDurationAndClampTrim(engine: Pick<TrelvoEngine, 'block'>, id: BlockId, duration: number): void {
  const { block } = engine
  block.setDuration(id, duration)
  const medium = block.supportsFill(id) ? block.getFill(id) : id
  if (!block.isValid(medium) || !block.supportsTrim(medium) || !block.unstable_isAVResourceLoaded(medium)) return
  if (!isLooping(engine, medium) && block.getTrimLength(medium) > duration) block.setTrimLength(medium, duration)
}
