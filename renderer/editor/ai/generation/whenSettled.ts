import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'

/** Resolves when none of these blocks waits for its content any more. */
export const whenSettled = (engine: TrelvoEngine, blocks: readonly BlockId[]): Promise<void> =>
  whenNone(engine, blocks, (id) => engine.block.getState(id).type === 'Pending')

/** Resolves when the person has said whether the results in these blocks stay. Gives nothing where there is none to decide about. */
export function whenDecided(engine: TrelvoEngine, blocks: readonly BlockId[]): Promise<void> | undefined {
  const isWaiting = (id: BlockId) => engine.block.getStandIn(id) !== null
  return blocks.some((id) => engine.block.isValid(id) && isWaiting(id))
    ? whenNone(engine, blocks, isWaiting)
    : undefined
}

function whenNone(
  { block, event }: TrelvoEngine,
  blocks: readonly BlockId[],
  isHeld: (id: BlockId) => boolean,
): Promise<void> {
  const isAnyHeld = () => blocks.some((id) => block.isValid(id) && isHeld(id))
  return new Promise((resolve) => {
    if (!isAnyHeld()) return resolve()
    const look = () => {
      if (isAnyHeld()) return
      for (const end of endings) end()
      resolve()
    }
    const endings = [block.onStateChanged(blocks, look), event.subscribe(blocks, look)]
  })
}
