/*
 * Follows the first selected block and scrolls the timeline until its clip is in view. The clip is
 * found in the DOM by its id, its place is turned into scroll coordinates, and scrollToReveal
 * works out where to go. Loading or creating a scene takes the view back to the start.
 */
import { useStableCallback } from 'basics/react'
import { useEngineSelector } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUIEventListener } from 'editor-kit/ui/frame'
import { useEffect } from 'react'
import { scrollToReveal } from './scrollToReveal'
import type { TimelineView } from './TimelineView'

/** Scrolls to what is selected, wherever that was done. Answers how to do so again, once its row is there. */
export function useRevealedSelection({ scrollContainer }: TimelineView): () => void {
  const engine = useEditorEngine()
  const first = useEngineSelector(engine, ({ block }) => block.findAllSelected()[0])
  const reveal = useStableCallback(() => {
    const clip = scrollContainer?.querySelector(`#clip-${first}`)?.getBoundingClientRect()
    if (!scrollContainer || !clip) return
    const view = scrollContainer.getBoundingClientRect()
    // Both rectangles are relative to the window, so the scrolled distance is added: a clip at 160
    // in a view at 100, scrolled by 250, lies at 310.
    const left = clip.left - view.left + scrollContainer.scrollLeft
    const top = clip.top - view.top + scrollContainer.scrollTop
    const next = scrollToReveal(scrollContainer, { left, top, width: clip.width, height: clip.height })
    scrollContainer.scrollTo(next)
  })
  // A clip that isn't drawn yet is skipped without a retry, hence the returned function.
  useEffect(() => {
    if (first !== undefined) reveal()
  }, [first, reveal])
  const toBeginning = () => scrollContainer?.scrollTo({ left: 0, top: 0 })
  useUIEventListener('action.scene.load', toBeginning)
  useUIEventListener('action.scene.new', toBeginning)
  return reveal
}
