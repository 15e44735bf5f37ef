import type { Block, Blocks } from '../../document'
import { isMixed, type Portion } from '../../drawing'
import type { Engine } from '../../Engine'
import { drawnChildren } from '../../placement'
import type { Pauses } from '../Pauses'
import type { Step } from './steps'

interface Recording {
  /** All of the page if no portion is named. */
  readonly paint: (portion?: Portion) => void
  readonly steps: readonly Step[]
}

/** They take a few milliseconds. */
const blocksAtOnce = 40

/** How often a page that changes meanwhile is begun anew, until it is written down in one go. */
const mostBeginnings = 3

/** Has a page written down in portions, between which others have their turn. It is that of one moment all the same. */
export async function recordInPortions(
  { blocks }: Engine,
  page: Block,
  pauses: Pauses,
  begin: () => Recording,
): Promise<readonly Step[]> {
  const count = drawnChildren(blocks, page).length
  for (let time = 0; time < mostBeginnings && count > blocksAtOnce && !isMixed(page); time++) {
    const { paint, steps } = begin()
    const changes = watchChanges(blocks)
    try {
      for (let from = 0; from < count && !changes.areThere(); from += blocksAtOnce) {
        // Painting writes, too: inks for itself, and sizes that it finds.
        changes.ignore(() => paint({ from, to: from + blocksAtOnce }))
        await pauses.take()
      }
      if (!changes.areThere()) return steps
    } finally {
      changes.stop()
    }
  }
  const { paint, steps } = begin()
  paint()
  return steps
}

function watchChanges(blocks: Blocks) {
  let areThere = false
  const note = () => {
    areThere = true
  }
  return {
    areThere: () => areThere,
    ignore(work: () => void) {
      const before = areThere
      work()
      areThere = before
    },
    stop: blocks.observe({ created: note, removed: note, changed: note }),
  }
}
