/*
 * Follows the page in view and calls back when another one takes its place. The first read sets
 * the page to compare with and starts the tracking, and each notice reads through the same
 * reaction again.
 */
import type { BlockId } from 'editor-kit/module'
import type { EngineFacade } from 'editor-kit/ui/editor-context'

/** Tells every page that comes into view after this call. */
export function onActivePageChanged(facade: EngineFacade, callback: (page: BlockId) => void): () => void {
  const reaction = facade.engine.reactor.createReaction('unstable_onActivePageChanged')
  const read = () => reaction.track(() => facade.getPageManager().getShownOrCurrentPage())
  let shown = read()
  const unsubscribe = reaction.subscribe(() => {
    const page = read()
    if (page === shown) return
    // Remembered even when undefined, so a page that disappears and comes back is told again.
    shown = page
    if (page !== undefined) callback(page)
  })
  return () => {
    unsubscribe()
    reaction.dispose()
  }
}
