/*
 * Tells whether the resources of a page have loaded, and waits for them. Each look walks the
 * page's tree of blocks afresh, with nothing kept between calls. The wait starts one forced load
 * and repeats the walk until the outcome is settled, the time is up or the caller cancels.
 */
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

type Engine = Pick<TrelvoEngine, 'block'>
type ResourceState = 'Ready' | 'Pending' | 'Error'

/** Whether all that a page shows is there. */
function pageResourceState({ block }: Engine, page: BlockId): ResourceState {
  // A fill or shape that can't be read counts as absent. An error from getState or getChildren
  // makes the whole page 'Error' instead.
  const attached = (supports: () => boolean, read: () => BlockId) => {
    try {
      return supports() ? [read()] : []
    } catch {
      return []
    }
  }
  try {
    let state: ResourceState = 'Ready'
    const open = [page]
    for (let id = open.pop(); id !== undefined; id = open.pop()) {
      const of = id
      const parts = [
        of,
        ...attached(
          () => block.supportsFill(of),
          () => block.getFill(of),
        ),
        ...attached(
          () => block.supportsShape(of),
          () => block.getShape(of),
        ),
      ]
      for (const part of parts) {
        const { type } = block.getState(part)
        if (type === 'Error') return 'Error'
        // The walk goes on, as a later part may be in error, which outweighs pending.
        if (type !== 'Ready') state = 'Pending'
      }
      open.push(...block.getChildren(of))
    }
    return state
  } catch {
    return 'Error'
  }
}

export const isPageReady = (engine: Engine, page: BlockId): boolean => pageResourceState(engine, page) === 'Ready'

const lookAgainAfter = 50

/** Lets the page load what it shows. True when all of it has come in time. */
export async function waitForPageResources(
  engine: Engine,
  page: BlockId,
  timeoutMs = 10_000,
  isCancelled: () => boolean = () => false,
): Promise<boolean> {
  const deadline = Date.now() + timeoutMs
  let isLoading = true
  const loaded = engine.block
    .forceLoadResources([page])
    .catch(() => {})
    .then(() => {
      // Reached after a failed load too; the states of the blocks then decide the result.
      isLoading = false
    })
  while (true) {
    const state = pageResourceState(engine, page)
    const timeLeft = deadline - Date.now()
    // While the load runs, even 'Ready' or 'Error' is not taken as final. At the deadline a page
    // that is 'Ready' still gives true.
    if ((!isLoading && state !== 'Pending') || timeLeft <= 0 || isCancelled()) return state === 'Ready'
    const pause = new Promise((resolve) => setTimeout(resolve, Math.min(lookAgainAfter, timeLeft)))
    // Once `loaded` has settled, a race with it would end at once and the loop would spin without
    // a pause.
    await (isLoading ? Promise.race([loaded, pause]) : pause)
  }
}
