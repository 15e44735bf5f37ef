import type { BlockId } from 'editor-kit/module'
import { refitEnclosingGroups } from 'editor-kit/ui/clips'
import { clampBetween } from 'editor-kit/ui/design-rules'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { captureIfValid, useRecordedEdit, useUIEventEmit } from 'editor-kit/ui/frame'
import type { Trim } from './trimRules'
import type { TrimSubject } from './trimTarget'

/**
 * The times of a medium, each with what sets it; all of them are 0 until it has loaded. Whatever is set is also shown: the last
 * picture for a new length, the first one for a new beginning. To be called by a part that follows the design.
 */
export function useTrim(target: BlockId) {
  const { block } = useEditorEngine()
  const isLoaded = () => block.unstable_isAVResourceLoaded(target)
  const read = (): Trim =>
    isLoaded()
      ? {
          total: block.getAVResourceTotalDuration(target) / block.getPlaybackSpeed(target),
          offset: block.getTrimOffset(target),
          length: block.getTrimLength(target),
        }
      : { total: 0, offset: 0, length: 0 }
  const { total, offset, length } = read()
  return {
    read,
    totalDuration: total,
    trimLength: length,
    setTrimLength(next: number) {
      if (!isLoaded()) return
      block.setTrimLength(target, next)
      block.setPlaybackTime(target, next)
    },
    trimOffset: offset,
    setTrimOffset(next: number) {
      if (!isLoaded()) return
      block.setTrimOffset(target, next)
      block.setPlaybackTime(target, 0)
    },
    seekerOffset: offset + block.getPlaybackTime(target),
    setSeekerOffset(next: number) {
      const trim = read()
      block.setPlaybackTime(target, clampBetween(next - trim.offset, 0, trim.length))
    },
  }
}

/** The same for a person's hand: the clip lasts as long as what it plays, and all writes until `end` are one undo step. */
export function useTrimEdit({ block: target, selectedBlock: clip }: TrimSubject) {
  const engine = useEditorEngine()
  const { block } = engine
  const emit = useUIEventEmit()
  const trim = useTrim(target)
  const edit = useRecordedEdit(engine, {
    capture: () =>
      captureIfValid(engine, [target, clip], () => {
        const { offset, length } = trim.read()
        return {
          [`${target}:trimOffset`]: offset,
          [`${target}:trimLength`]: length,
          [`${clip}:duration`]: block.getDuration(clip),
        }
      }),
    record: () => emit('action.property.update'),
  })
  const store = ({ offset, length }: Partial<Pick<Trim, 'offset' | 'length'>>) => {
    if (length !== undefined) trim.setTrimLength(length)
    if (offset !== undefined) trim.setTrimOffset(offset)
    if (length === undefined) return
    block.setDuration(clip, length)
    refitEnclosingGroups(engine, clip)
  }
  return {
    ...trim,
    end: edit.end,
    /** Gives the trim as the engine has kept it. */
    write(change: (trim: Trim) => Partial<Pick<Trim, 'offset' | 'length'>>) {
      return edit.write(() => {
        if (trim.read().total > 0) store(change(trim.read()))
        return trim.read()
      })
    },
  }
}
