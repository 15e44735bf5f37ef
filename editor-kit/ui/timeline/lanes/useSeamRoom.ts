import type { BlockId } from 'editor-kit/module'
import { type RefObject, useLayoutEffect } from 'react'

/** Moves what two clips hold away from the seam between them, by its own hand: drawing both anew would take longer. */
export function useSeamRoom(
  seam: RefObject<HTMLElement | null>,
  takesRoom: boolean,
  before: BlockId,
  after: BlockId,
): void {
  useLayoutEffect(() => {
    const root = seam.current?.getRootNode() as ShadowRoot | undefined
    if (!takesRoom || !root) return
    const sides = [
      [before, '--clip-inset-end'],
      [after, '--clip-inset-start'],
    ] as const
    const clips = sides.flatMap(([id, inset]) => {
      const clip = root.getElementById(`clip-${id}`)
      return clip ? [{ clip, inset }] : []
    })
    for (const { clip, inset } of clips) clip.style.setProperty(inset, '10px')
    return () => {
      for (const { clip, inset } of clips) clip.style.removeProperty(inset)
    }
  }, [seam, takesRoom, before, after])
}
