import { allPartsOf, type Block } from '../document'
import type { Engine } from '../Engine'
import { drawnBelow } from '../pictures/neededPixels'
import { addressesOf } from '../resources'
import { shortened } from '../resources/HostFetches'

/** States and failures that somebody has heard of: editors draw the same pages again and again. */
const told = new WeakSet<object>()

/** Names the files without which a block is drawn by itself, as nobody may look at what comes of it. */
export function tellOfLosses(engine: Engine, root: Block): void {
  for (const block of drawnBelow(engine, root))
    for (const part of [block, ...allPartsOf(engine.blocks, block)]) {
      const { state } = part.values
      const [address] = state.type === 'Ready' ? [] : addressesOf([part])
      const failure = state.type === 'Error' ? state.engineError : undefined
      const news = failure ?? state
      if (!address || told.has(news)) continue
      told.add(news)
      engine.host.report(`Drawn without "${shortened(address)}". ${failure?.message ?? 'It did not come in time.'}`)
    }
}
